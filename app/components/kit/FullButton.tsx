import { Label } from 'app/components/kit/Label';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { useBusyHandler } from 'app/components/kit/useBusyHandler';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space, theme } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

interface FullButtonProps {
  text?: string;
  /** Only looks so: a press still comes through, and the screen tells what is missing. */
  isDisabled?: boolean;
  /** Stands right under a form, with room around it. */
  isInset?: boolean;
  /** Shows a spinner. By default, the button shows one while the promise of `onPress` is pending. */
  isBusy?: boolean;
  /** May answer a promise; the button shows one that takes its time, and takes no further press until its end. */
  onPress?: () => unknown;
  /** Stands in place of the text. */
  centerComponent?: ReactNode;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** The button as wide as the screen, at its foot or under a form. */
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
      // It isn't "disabled": Android would give it no tap then.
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
