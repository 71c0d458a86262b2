import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { space, theme } from 'app/components/style/theme';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useSecondsLeft } from './useSecondsLeft';

const PAUSE_SECONDS = 60;
const TAP_SLOP = { top: 8, bottom: 8, left: 8, right: 8 };

interface CodeButtonProps {
  /** Has a code sent. A truthy answer starts the pause before the next one. */
  onSend: () => unknown;
  /** Only looks disabled: a press still tells what is missing. */
  isDimmed?: boolean;
  disabled?: boolean;
  /** Follows the seconds while the pause lasts. */
  waitingText?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** Asks for a code by SMS, and for the next one after a minute. */
export function CodeButton({
  onSend,
  isDimmed = false,
  disabled = false,
  waitingText = 's后重新发送',
  style,
  textStyle,
}: CodeButtonProps) {
  const [seconds, startPause] = useSecondsLeft();
  const isWaiting = seconds > 0;
  const send = async () => {
    if (await onSend()) startPause(PAUSE_SECONDS);
  };
  return (
    <TouchableOpacity
      style={[styles.button, (isDimmed || disabled || isWaiting) && styles.dimmed, style]}
      disabled={disabled || isWaiting}
      hitSlop={TAP_SLOP}
      onPress={send}
    >
      <Text style={[styles.text, textStyle]}>{isWaiting ? `${seconds}${waitingText}` : '发送验证码'}</Text>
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
    borderColor: theme.color_primary,
    backgroundColor: theme.white,
  },
  dimmed: { opacity: 0.5 },
  text: { fontSize: 12, fontWeight: '400', color: theme.color_primary },
});
