import { Text } from 'app/components/kit/Text';
import { transformStyleScale } from 'cms/styles';
import { useState } from 'react';
import { type TextStyle, View } from 'react-native';

type TimePart = 'days' | 'hours' | 'minutes' | 'seconds';

export interface CountdownElement {
  uid?: string;
  /** The part of the remaining time to show. By default the element shows `text`. */
  key?: TimePart;
  text?: string;
  /** The point of the element that `left` and `top` refer to. By default the top left corner. */
  pointer?: { x?: 'left' | 'center' | 'right'; y?: 'top' | 'center' | 'bottom' };
  /** Lengths are for a window 375 wide, such as "24px". */
  style?: TextStyle;
}

/** How far to move an element for each value of `pointer`, as a fraction of its size. */
const shifts: Record<string, number> = { center: -0.5, right: -1, bottom: -1 };
const getShift = (point = '', length: number) => (shifts[point] ?? 0) * length || 0;

interface TimeElementProps {
  element: CountdownElement;
  times: Record<TimePart, string>;
}

export function TimeElement({ element: { key, text, pointer, style = {} }, times }: TimeElementProps) {
  const [size, setSize] = useState({ width: 0, height: 0 });
  const { fontSize, lineHeight, color, ...box } = transformStyleScale(style);
  return (
    <View
      style={[
        { position: 'absolute' },
        box,
        {
          transform: [
            { translateX: getShift(pointer?.x, size.width) },
            { translateY: getShift(pointer?.y, size.height) },
          ],
        },
      ]}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
    >
      <Text style={{ fontSize, lineHeight, color }}>{key ? times[key] : text}</Text>
    </View>
  );
}
