import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useCountdownSeconds } from './useCountdownSeconds';

const TAP_SLOP = { top: 8, bottom: 8, left: 8, right: 8 };

interface VerificationCodeButtonProps {
  /** Sends the code. If the result is truthy, the countdown starts. */
  onSend: () => unknown;
  /** Only looks disabled. `onSend` is still called, so that it can tell the user what is missing. */
  isDimmed?: boolean;
  disabled?: boolean;
  /** Seconds until the user can request another code. By default 60. */
  cooldownSeconds?: number;
  /** Text of the button during the countdown. */
  cooldownText?: (secondsLeft: number) => string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A button that sends an SMS code, followed by a countdown until the user can request another one. */
export function VerificationCodeButton({
  onSend,
  isDimmed = false,
  disabled = false,
  cooldownSeconds = 60,
  cooldownText = (secondsLeft) => `${secondsLeft}s后重新发送`,
  style,
  textStyle,
}: VerificationCodeButtonProps) {
  const [seconds, startCooldown] = useCountdownSeconds();
  const isCoolingDown = seconds > 0;
  const send = async () => {
    if (await onSend()) startCooldown(cooldownSeconds);
  };
  return (
    <TouchableOpacity
      style={[styles.button, (isDimmed || disabled || isCoolingDown) && styles.dimmed, style]}
      disabled={disabled || isCoolingDown}
      hitSlop={TAP_SLOP}
      onPress={send}
    >
      <Text style={[styles.text, textStyle]}>{isCoolingDown ? cooldownText(seconds) : '发送验证码'}</Text>
    </TouchableOpacity>
  );
}

const styles = createStyles({
  button: {
    height: 28,
    justifyContent: 'center',
    paddingHorizontal: space.md,
    borderRadius: 28,
    borderWidth: 1,
    borderColor: colors.accent,
    backgroundColor: colors.white,
  },
  dimmed: { opacity: 0.5 },
  text: { ...font.small, color: colors.accent },
});
