import { useDispatch } from 'app/core/store/hooks';
import { type Ref, useImperativeHandle, useState } from 'react';
import { CaptchaImage, type CaptchaImageProps } from './CaptchaImage';

export interface CaptchaHandle {
  /** Shows a new picture, as after a refused one. */
  refreshCaptcha: () => Promise<void>;
}

interface CaptchaImageContainerProps extends Omit<CaptchaImageProps, 'imgCode' | 'getCaptcha'> {
  ref?: Ref<CaptchaHandle>;
}

/** A captcha's picture that fetches itself. */
export function CaptchaImageContainer({ ref, ...props }: CaptchaImageContainerProps) {
  const dispatch = useDispatch();
  const [imgCode, setImgCode] = useState<string>();
  const refreshCaptcha = async () => setImgCode(await dispatch({ type: 'user/getCaptcha' }));
  useImperativeHandle(ref, () => ({ refreshCaptcha }));
  return <CaptchaImage {...props} imgCode={imgCode} getCaptcha={refreshCaptcha} />;
}
