import { accountFormStyles } from 'app/components/account/accountFormStyles';
import { CaptchaImageContainer } from 'app/components/form/CaptchaImageContainer';
import { Image } from 'app/components/kit/Image';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useEffect } from 'react';
import type { getCaptchaKind } from './accountMode';

/** The captcha image for this kind of account. */
export const StepCaptcha = ({ kind }: { kind: ReturnType<typeof getCaptchaKind> }) =>
  kind === 'token' ? (
    <TokenCaptchaImage />
  ) : (
    <CaptchaImageContainer type={kind === 'company' ? 2 : undefined} style={accountFormStyles.captcha} />
  );

function TokenCaptchaImage() {
  const dispatch = useDispatch();
  const uri = useAppState(({ user }) => user.tokenCaptcha.captcha_image);
  useEffect(() => void dispatch({ type: 'user/getTokenCaptcha' }), [dispatch]);
  return (
    <TouchableOpacity
      onPress={() => dispatch({ type: 'user/getTokenCaptcha' })}
      accessibilityLabel="换一张图形验证码"
    >
      <Image source={{ uri, notCdn: true }} isNoDefault resizeMode="stretch" style={styles.image} />
    </TouchableOpacity>
  );
}

const styles = createStyles({
  image: { width: 80, height: 36 },
});
