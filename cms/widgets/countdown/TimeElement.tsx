import { Text } from 'app/components/kit/Text';
import { transformStyleScale } from 'cms/styles';
import { useState } from 'react';
import { type TextStyle, View } from 'react-native';

type TimePart = 'days' | 'hours' | 'minutes' | 'seconds';

export interface CountdownElement {
  uid?: string;
  /** Which part of the time it shows; otherwise its text. */
  key?: TimePart;
  text?: string;
  /** Which point of the element stands at its place. */
  pointer?: { x?: 'left' | 'center' | 'right'; y?: 'top' | 'center' | 'bottom' };
  /** Lengths are the designer's, as "24px". */
  style?: TextStyle;
}

/** How far a box has to move for its point to stand where its upper left corner is. */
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
