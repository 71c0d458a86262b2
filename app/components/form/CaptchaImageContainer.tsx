import { useAppState, useDispatch } from 'app/core/store/hooks';
import { type Ref, useImperativeHandle } from 'react';
import { CaptchaImage, type CaptchaImageProps } from './CaptchaImage';

export interface CaptchaHandle {
  /** Shows a new picture, as after a refused one. */
  refreshCaptcha: () => Promise<unknown>;
}

interface CaptchaImageContainerProps
  extends Omit<CaptchaImageProps, 'imgCode' | 'getCaptcha' | 'companyCaptcha'> {
  ref?: Ref<CaptchaHandle>;
}

/** A captcha's picture that fetches itself. It changes too when the server has refused a code. */
export function CaptchaImageContainer({ ref, ...props }: CaptchaImageContainerProps) {
  const dispatch = useDispatch();
  const imgCode = useAppState(({ user }) => user.imgCode);
  const getCaptcha = () => dispatch({ type: 'user/getCaptcha' });
  const companyCaptcha = () => dispatch({ type: 'user/companyCaptcha' });
  useImperativeHandle(ref, () => ({ refreshCaptcha: getCaptcha }));
  return (
    <CaptchaImage {...props} imgCode={imgCode} getCaptcha={getCaptcha} companyCaptcha={companyCaptcha} />
  );
}
