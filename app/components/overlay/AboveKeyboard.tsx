import { useKeyboardTop } from 'app/core/device/keyboard';
import { useState } from 'react';
import { View, type ViewProps } from 'react-native';

interface AboveKeyboardProps extends ViewProps {
  /** False lets the keyboard lie over it. */
  isSeen?: boolean;
}

/**
 * Keeps its content clear of the keyboard. React Native's own view does so only for a keyboard that comes later: Android
 * tells of one as it comes, and not again.
 */
export function AboveKeyboard({ isSeen = true, style, ...props }: AboveKeyboardProps) {
  const keyboardTop = useKeyboardTop();
  /** Where it ends in the window. */
  const [end, setEnd] = useState(0);
  const covered = isSeen && keyboardTop !== undefined ? Math.max(0, end - keyboardTop) : 0;
  return (
    <View
      {...props}
      style={[style, { paddingBottom: covered }]}
      onLayout={({ nativeEvent: { layout } }) => setEnd(layout.y + layout.height)}
    />
  );
}
