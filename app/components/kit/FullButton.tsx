import { Label } from 'app/components/kit/Label';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { useBusyHandler } from 'app/components/kit/useBusyHandler';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space, theme } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

interface FullButtonProps {
  /** By default "确定". */
  text?: string;
  /** Only looks disabled. `onPress` is still called, so that the screen can tell the user what is missing. */
  isDisabled?: boolean;
  /** Adds margins and round corners, for a button below a form. */
  isInset?: boolean;
  /** Shows a spinner. By default, the button shows one while the promise of `onPress` is pending. */
  isBusy?: boolean;
  /**
   * If it returns a promise, further presses are ignored until that settles. After 300 ms the button shows a spinner.
   */
  onPress?: () => unknown;
  /** Replaces `text`. */
  centerComponent?: ReactNode;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A button as wide as the screen, at its bottom or below a form. */
export function FullButton({
  text = '确定',
  isDisabled = false,
  isInset = false,
  isBusy = false,
  onPress,
  centerComponent,
  style,
  textStyle,
}: FullButtonProps) {
  const [run, isSlow] = useBusyHandler(onPress);
  const hasSpinner = isBusy || isSlow;
  return (
    <TouchableOpacity
      style={[styles.bar, isInset && styles.inset, style]}
      // Don't set `disabled` here if `isDisabled` is true, because Android would then ignore taps.
      aria-busy={hasSpinner}
      onPress={run}
    >
      {hasSpinner && <ActivityIndicator size="small" color={colors.white} />}
      <Label style={[styles.text, isDisabled && styles.faint, textStyle]}>{centerComponent ?? text}</Label>
    </TouchableOpacity>
  );
}

const styles = createStyles({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
    height: 50,
    backgroundColor: colors.accent,
  },
  inset: {
    height: 44,
    marginVertical: space.xl,
    marginHorizontal: space.md,
    borderRadius: theme.radius_sm,
  },
  text: { fontSize: 16, fontWeight: '400', color: colors.white },
  faint: { opacity: 0.4 },
});
