import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { TouchableOpacity } from './TouchableOpacity';

interface OptionalTouchableProps {
  onPress?: () => unknown;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  /** Use `link` if there are other buttons inside, because screen readers don't enter a button. */
  accessibilityRole?: 'link';
  hitSlop?: number;
  children: ReactNode;
}

/**
 * A touchable if `onPress` is set, otherwise a plain view. A disabled touchable would swallow taps on the buttons
 * inside it.
 */
export const OptionalTouchable = ({ onPress, ...props }: OptionalTouchableProps) =>
  onPress ? (
    <TouchableOpacity onPress={onPress} {...props} />
  ) : (
    <View style={props.style}>{props.children}</View>
  );
