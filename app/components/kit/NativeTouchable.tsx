import type { ReactNode, Ref } from 'react';
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native';

export interface NativeTouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  /** How much of it is seen while a finger is on it. */
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<View>;
}

/**
 * Fades while a finger is on it. React Native's `TouchableOpacity` readies an animation for each button that is drawn,
 * touched or not: on a phone that is a sixth of the time that a screen takes to appear.
 */
export function NativeTouchable({ activeOpacity, style, ...props }: NativeTouchableProps) {
  // What says that it is disabled gets no tap from Android, but those on the texts in it.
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
