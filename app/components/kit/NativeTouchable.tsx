import type { ReactNode, Ref } from 'react';
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';

export interface NativeTouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  /** Opacity while pressed. */
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<View>;
}

/**
 * A touchable that fades while it is pressed. React Native's `TouchableOpacity` prepares an animation for every button,
 * even if no one presses it. On a phone, that takes a sixth of the time in which a screen appears.
 */
export function NativeTouchable({ activeOpacity, style, ...props }: NativeTouchableProps) {
  // If only `aria-disabled` says that the button is disabled, Android ignores taps on it, but not on the texts inside.
  const disabled = props.disabled ?? props['aria-disabled'];
  return (
    <Pressable
      {...props}
      disabled={disabled}
      focusable={!disabled}
      style={({ pressed }) => (pressed ? [style, { opacity: activeOpacity }] : style)}
    />
  );
}
