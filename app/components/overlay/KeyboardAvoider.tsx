import { useKeyboardTop } from 'app/core/device/keyboard';
import { useRef, useState } from 'react';
import { View, type ViewProps } from 'react-native';

interface AboveKeyboardProps extends Omit<ViewProps, 'onLayout'> {
  /** Asked when a keyboard comes: whether somebody types here, or in something that lies over this. */
  isTypedInto?: () => boolean;
}

/**
 * Keeps its content clear of the keyboard. React Native's own view does so only for a keyboard that comes later: Android
 * tells of one as it comes, and not again.
 */
export function KeyboardAvoider({ isTypedInto = () => true, style, ...props }: AboveKeyboardProps) {
  const top = useKeyboardTop();
  const known = useRef<{ top?: number; isHere: boolean }>({ isHere: false });
  if (known.current.top !== top) known.current = { top, isHere: isTypedInto() };
  /** Where it ends in the window. */
  const [end, setEnd] = useState(0);
  const covered = known.current.isHere && top !== undefined ? Math.max(0, end - top) : 0;
  return (
    <View
      {...props}
      style={[style, { paddingBottom: covered }]}
      onLayout={({ nativeEvent: { layout } }) => setEnd(layout.y + layout.height)}
    />
  );
}
