import type { Ref } from 'react';
import { Pressable, type TouchableOpacityProps, type View } from 'react-native';

/**
 * Fades while a finger is on it. React Native's `TouchableOpacity` readies an animation for each button that is drawn,
 * touched or not: on a phone that is a sixth of the time that a screen takes to appear.
 */
export const NativeTouchable = ({
  activeOpacity,
  style,
  ...props
}: TouchableOpacityProps & { ref?: Ref<View> }) => (
  <Pressable {...props} style={({ pressed }) => (pressed ? [style, { opacity: activeOpacity }] : style)} />
);
