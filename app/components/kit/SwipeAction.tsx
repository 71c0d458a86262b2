import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { scrollSnapStyles } from 'app/core/device/scrollSnapStyles';
import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { Text } from './Text';
import { TouchableOpacity } from './TouchableOpacity';

const ACTION_WIDTH = 72;

interface SwipeActionProps {
  /** The buttons that appear when the user swipes the row to the left. */
  right: readonly { text: string; color?: string; backgroundColor?: string; onPress: () => unknown }[];
  disabled?: boolean;
  /** The width of the row, if you know it. This saves a second render after the layout. */
  width?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * A row with buttons behind its right edge, such as "delete". Tapping one closes the row. If the list recycles its
 * cells, set a `key`; otherwise another row may appear swiped open.
 */
export function SwipeAction({
  right,
  disabled = false,
  width: expected = 0,
  style,
  children,
}: SwipeActionProps) {
  const track = useRef<ScrollView>(null);
  const [width, setWidth] = useState(expected);
  const close = () => track.current?.scrollTo({ x: 0, animated: true });
  return (
    <ScrollView
      ref={track}
      horizontal
      keyboardShouldPersistTaps="handled"
      style={[scrollSnapStyles.track, style]}
      contentContainerStyle={width ? styles.track : styles.closed}
      scrollEnabled={!disabled}
      showsHorizontalScrollIndicator={false}
      overScrollMode="never"
      bounces={false}
      snapToOffsets={[0, right.length * ACTION_WIDTH]}
      // Ignore differences of less than 1, which come from rounding to device pixels.
      onLayout={({ nativeEvent: { layout } }) =>
        Math.abs(layout.width - width) >= 1 && setWidth(layout.width)
      }
    >
      <View style={[scrollSnapStyles.start, width ? { width } : styles.whole]}>{children}</View>
      {width > 0 &&
        right.map(({ text, color = colors.white, backgroundColor = colors.red, onPress }, position) => (
          <TouchableOpacity
            key={text}
            style={[
              styles.action,
              { backgroundColor },
              position === right.length - 1 && scrollSnapStyles.end,
            ]}
            onPress={() => {
              close();
              return onPress();
            }}
          >
            <Text style={{ color }}>{text}</Text>
          </TouchableOpacity>
        ))}
    </ScrollView>
  );
}

const styles = createStyles({
  track: { minWidth: '100%' },
  /** Used until the width is measured. It is the same as the final width, so that the row doesn't jump. */
  closed: { width: '100%' },
  whole: { flex: 1 },
  action: {
    width: ACTION_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.xs,
  },
});
