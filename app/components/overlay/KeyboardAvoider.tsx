import { useKeyboardTop } from 'app/core/device/keyboard';
import { useRef, useState } from 'react';
import { View, type ViewProps } from 'react-native';

interface KeyboardAvoiderProps extends Omit<ViewProps, 'onLayout'> {
  /** Asked when a keyboard comes: whether somebody types here, or in something that lies over this. */
  shouldAvoid?: () => boolean;
}

/**
 * Keeps its content clear of the keyboard. React Native's own view does so only for a keyboard that comes later: Android
 * tells of one as it comes, and not again.
 */
export function KeyboardAvoider({ shouldAvoid = () => true, style, ...props }: KeyboardAvoiderProps) {
  const top = useKeyboardTop();
  const keyboard = useRef<{ top?: number; isHere: boolean }>({ isHere: false });
  if (keyboard.current.top !== top) keyboard.current = { top, isHere: shouldAvoid() };
  /** Where it ends in the window. */
  const [end, setEnd] = useState(0);
  const covered = keyboard.current.isHere && top !== undefined ? Math.max(0, end - top) : 0;
  return (
    <View
      {...props}
      style={[style, { paddingBottom: covered }]}
      onLayout={({ nativeEvent: { layout } }) => setEnd(layout.y + layout.height)}
    />
  );
}
