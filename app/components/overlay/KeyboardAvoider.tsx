import { useKeyboardTop } from 'app/core/device/keyboard';
import { useRef, useState } from 'react';
import { View, type ViewProps } from 'react-native';

interface KeyboardAvoiderProps extends Omit<ViewProps, 'onLayout'> {
  /** Called when the keyboard opens. Return false if it belongs to an overlay and not to this view. By default true. */
  shouldAvoid?: () => boolean;
}

/**
 * Keeps its content above the keyboard. React Native's `KeyboardAvoidingView` ignores a keyboard that is already open,
 * because Android sends an event only when it opens.
 */
export function KeyboardAvoider({ shouldAvoid = () => true, style, ...props }: KeyboardAvoiderProps) {
  const top = useKeyboardTop();
  const keyboard = useRef<{ top?: number; isForThisView: boolean }>({ isForThisView: false });
  if (keyboard.current.top !== top) keyboard.current = { top, isForThisView: shouldAvoid() };
  /** Y coordinate of the view's lower edge in the window. */
  const [lowerEdge, setLowerEdge] = useState(0);
  const coveredHeight =
    keyboard.current.isForThisView && top !== undefined ? Math.max(0, lowerEdge - top) : 0;
  return (
    <View
      {...props}
      style={[style, { paddingBottom: coveredHeight }]}
      onLayout={({ nativeEvent: { layout } }) => setLowerEdge(layout.y + layout.height)}
    />
  );
}
