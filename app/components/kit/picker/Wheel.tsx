import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useEffect, useRef } from 'react';
import { FlatList, type NativeScrollEvent, type NativeSyntheticEvent, Pressable, View } from 'react-native';
import { Text } from '../Text';
import { useScrollSettled } from '../useScrollSettled';

const ROW_HEIGHT = 44;
const MARGIN = 2 * ROW_HEIGHT;
/** The wheel has stopped if it hasn't moved for this long. It then snaps to the nearest row. */
const SETTLE_MS = 120;

export interface WheelOption<Value> {
  label: string;
  value: Value;
}

interface WheelProps<Value> {
  options: readonly WheelOption<Value>[];
  value: Value;
  /** Called for each option that passes the middle while the user scrolls, not only for the last one. */
  onChange: (value: Value) => void;
}

/** A column of options that the user scrolls. The option in the middle is selected. */
export function Wheel<Value extends string | number>({ options, value, onChange }: WheelProps<Value>) {
  const list = useRef<FlatList>(null);
  const index = Math.max(
    0,
    options.findIndex((option) => option.value === value),
  );
  const centerRow = useRef(index);

  const scrollToRow = (row: number, animated: boolean) =>
    list.current?.scrollToOffset({ offset: row * ROW_HEIGHT, animated });
  const { reportScroll, dragHandlers } = useScrollSettled(SETTLE_MS, () =>
    scrollToRow(centerRow.current, true),
  );
  const updateCenterRow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const nearestRow = Math.round(nativeEvent.contentOffset.y / ROW_HEIGHT);
    const row = Math.max(0, Math.min(options.length - 1, nearestRow));
    if (row !== centerRow.current) {
      centerRow.current = row;
      onChange(options[row].value);
    }
    reportScroll();
  };

  useEffect(() => {
    if (centerRow.current === index) return;
    centerRow.current = index;
    scrollToRow(index, false);
  });

  return (
    <View style={styles.wheel}>
      <FlatList
        ref={list}
        data={options}
        keyExtractor={(option) => String(option.value)}
        renderItem={({ item, index: row }) => (
          <Pressable style={styles.row} onPress={() => scrollToRow(row, true)}>
            <Text style={styles.label}>{item.label}</Text>
          </Pressable>
        )}
        getItemLayout={(_, row) => ({ length: ROW_HEIGHT, offset: row * ROW_HEIGHT, index: row })}
        initialScrollIndex={index}
        contentContainerStyle={styles.content}
        showsVerticalScrollIndicator={false}
        // Don't use `snapToInterval`: Android rounds it to whole pixels, which adds up to half a row after a hundred
        // rows.
        snapToOffsets={options.map((_, row) => row * ROW_HEIGHT)}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScroll={updateCenterRow}
        {...dragHandlers}
      />
      <View style={[styles.shade, styles.above]} pointerEvents="none" />
      <View style={[styles.shade, styles.below]} pointerEvents="none" />
    </View>
  );
}

const styles = createStyles({
  wheel: { flex: 1, height: ROW_HEIGHT + 2 * MARGIN },
  content: { paddingVertical: MARGIN },
  row: { height: ROW_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 16 },
  shade: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: MARGIN,
    borderColor: colors.line,
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
  },
  above: { top: 0, borderBottomWidth: 1 },
  below: { bottom: 0, borderTopWidth: 1 },
});
