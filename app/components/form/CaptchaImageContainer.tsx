import { useAppState, useDispatch } from 'app/core/store/hooks';
import { CaptchaImage, type CaptchaImageProps } from './CaptchaImage';

/** The account's picture captcha. After a refused try the model has a new one. */
export function CaptchaImageContainer(
  props: Omit<CaptchaImageProps, 'imgCode' | 'getCaptcha' | 'companyCaptcha'>,
) {
  const dispatch = useDispatch();
  const imgCode = useAppState(({ user }) => user.imgCode);
  return (
    <CaptchaImage
      {...props}
      imgCode={imgCode}
      getCaptcha={() => dispatch({ type: 'user/getCaptcha' })}
      companyCaptcha={() => dispatch({ type: 'user/companyCaptcha' })}
    />
  );
}
