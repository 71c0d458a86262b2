import { createStyles } from 'app/components/style/createStyles';
import { colors, theme } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { ButtonLabel } from './ButtonLabel';
import { renderWebHitSlop } from './renderWebHitSlop';
import { useBusyHandler } from './useBusyHandler';
import { useTapGuard } from './useTapGuard';

const GUARD_MS = 1000;

/**
 * Use one `primary` button per screen, and `default` or `ghost` for the others. `sale` and `warning` are red and
 * orange.
 */
type ButtonType = 'default' | 'primary' | 'ghost' | 'warning' | 'sale';
/** Heights in pixels: `global` 50, `large` 44, `middle` 40, `middleSmall` 36, `small` 28. */
type ButtonSize = 'large' | 'small' | 'middle' | 'middleSmall' | 'global';

export interface ButtonProps {
  /**
   * If it returns a promise, further presses are ignored until that settles. After 300 ms the button shows a spinner.
   */
  onClick?: () => unknown;
  /** By default `default`, which is white. */
  type?: ButtonType;
  /** By default `large`. */
  size?: ButtonSize;
  /** Gives short buttons in a row the same width. By default the width depends on the text. */
  width?: 'fixed';
  disabled?: boolean;
  /** Shows a spinner and ignores presses. You need this only if `onClick` doesn't return a promise. */
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Style while pressed. By default the button fades slightly. */
  activeStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  children?: ReactNode;
  testID?: string;
}

interface ButtonStyle {
  normal: ViewStyle;
  pressed: ViewStyle;
  color: string;
}

const buttonStyles: Record<ButtonType, ButtonStyle> = {
  default: {
    normal: { backgroundColor: colors.white, borderColor: colors.outline },
    pressed: { backgroundColor: colors.line },
    color: colors.ink,
  },
  primary: {
    normal: { backgroundColor: colors.accent, borderColor: colors.accent },
    pressed: { backgroundColor: colors.accentDark },
    color: colors.white,
  },
  ghost: {
    normal: { backgroundColor: 'transparent', borderColor: colors.inkOff },
    pressed: { backgroundColor: colors.accentPale, borderColor: colors.accent },
    color: colors.accent,
  },
  warning: {
    normal: { backgroundColor: colors.orange, borderColor: colors.orange },
    pressed: {},
    color: colors.white,
  },
  sale: {
    normal: { backgroundColor: colors.red, borderColor: colors.red },
    pressed: {},
    color: colors.white,
  },
};

const sizes: Record<ButtonSize, { height: number; fontSize: number }> = {
  large: { height: theme.button_height_lg, fontSize: theme.button_font_size_lg },
  small: { height: theme.button_height_sm, fontSize: theme.font_size_caption },
  middle: { height: theme.button_height_md, fontSize: theme.button_font_size },
  middleSmall: { height: theme.button_height, fontSize: theme.button_font_size },
  global: { height: theme.button_height_global, fontSize: theme.button_font_size_lg },
};

const TAP_HEIGHT = 44;

/** The app's standard button. */
export function Button({
  onClick,
  type = 'default',
  size = 'large',
  width,
  disabled = false,
  loading: isLoading = false,
  style,
  activeStyle = styles.active,
  textStyle,
  children,
  testID,
}: ButtonProps) {
  const [run, isSlow] = useBusyHandler(onClick);
  const press = useTapGuard(run, GUARD_MS);
  const loading = isLoading || isSlow;
  const buttonStyle = buttonStyles[type];
  const color = disabled ? colors.inkSoft : buttonStyle.color;
  const { height, fontSize } = sizes[size];
  const extraHeight = Math.max(0, (TAP_HEIGHT - height) / 2);
  const slop = { top: extraHeight, bottom: extraHeight };
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      aria-busy={loading}
      disabled={disabled || loading}
      hitSlop={slop}
      onPress={() => press()}
      style={({ pressed }) => [
        styles.button,
        { height },
        size === 'global' && styles.square,
        buttonStyle.normal,
        pressed && [buttonStyle.pressed, activeStyle],
        disabled && styles.disabled,
        width === 'fixed' && styles.fixed,
        style,
      ]}
    >
      {renderWebHitSlop(slop)}
      <ButtonLabel
        isLoading={loading}
        spinnerColor={color}
        style={[styles.text, { fontSize, color }, textStyle]}
      >
        {children}
      </ButtonLabel>
    </Pressable>
  );
}

const styles = createStyles({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: theme.fixed_button_width,
    paddingHorizontal: theme.h_button_spacing,
    borderWidth: 1,
    borderRadius: theme.button_radius,
  },
  square: { borderRadius: 0 },
  fixed: { width: theme.fixed_button_width, paddingHorizontal: 0 },
  active: { opacity: 0.85 },
  disabled: { backgroundColor: colors.outline, borderColor: colors.outline },
  text: { fontWeight: '400' },
});
