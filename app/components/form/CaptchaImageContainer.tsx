import { useAppState, useDispatch } from 'app/core/store/hooks';
import { type Ref, useImperativeHandle } from 'react';
import { CaptchaImage, type CaptchaImageProps } from './CaptchaImage';

export interface CaptchaHandle {
  /** Loads a new image, for example after the server has rejected the typed letters. */
  refreshCaptcha: () => Promise<unknown>;
}

interface CaptchaImageContainerProps
  extends Omit<CaptchaImageProps, 'imgCode' | 'getCaptcha' | 'companyCaptcha'> {
  ref?: Ref<CaptchaHandle>;
}

/**
 * A captcha that loads its own images. It also shows a new one when the server has rejected the typed letters, because
 * the `user` model then loads it.
 */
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
