import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { useTouchPosition } from 'app/components/video/useTouchPosition';
import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { hasLine, type Point, type Scale, type Series } from './chartScale';

interface ChartCursorProps {
  series: readonly Series[];
  yAxis: string;
  scale: Scale;
}

interface SelectedPoint {
  /** The series that the point was selected from. The selection is hidden once the chart shows others. */
  from: ChartCursorProps['series'];
  color: string;
  point: Point;
}

/**
 * Shows the values of the point nearest to the finger. This is a separate component, so that moving the finger doesn't
 * re-render the whole chart.
 */
export function ChartCursor({ series, yAxis, scale }: ChartCursorProps) {
  const [selected, setSelected] = useState<SelectedPoint>();
  const { startTouch, getTouchPosition } = useTouchPosition();
  const handleMove = (event: GestureResponderEvent) => {
    const finger = getTouchPosition(event);
    const distance = ({ point }: SelectedPoint) =>
      Math.hypot(scale.x(point.time) - finger.x, scale.y(point.value) - finger.y);
    const all = series
      .filter(hasLine)
      .flatMap(({ color, points }) => points.map((point) => ({ from: series, color, point })));
    if (all.length > 0)
      setSelected(all.reduce((one, other) => (distance(other) < distance(one) ? other : one)));
  };
  return (
    <View
      style={styles.touched}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        startTouch(event);
        handleMove(event);
      }}
      onResponderMove={handleMove}
    >
      {selected?.from === series && <PointLabel {...selected} yAxis={yAxis} scale={scale} />}
    </View>
  );
}

function PointLabel({
  color,
  point: { time, value },
  yAxis,
  scale,
}: SelectedPoint & Omit<ChartCursorProps, 'series'>) {
  const [left, top] = [scale.x(time), scale.y(value)];
  const side = left > scale.width / 2 ? { right: scale.width - left + space.sm } : { left: left + space.sm };
  return (
    <>
      <View
        style={[styles.dot, { left: left - DOT_SIZE / 2, top: top - DOT_SIZE / 2, borderColor: color }]}
        pointerEvents="none"
      />
      <View style={[styles.values, side, { top: Math.max(0, top - LABEL_HEIGHT) }]} pointerEvents="none">
        <Text style={[font.small, { color }]}>{`${yAxis}:${value}`}</Text>
        <Text style={[font.small, { color }]}>{`时间:${time}`}</Text>
      </View>
    </>
  );
}

const DOT_SIZE = 7;
const LABEL_HEIGHT = 44;

const styles = createStyles({
  touched: StyleSheet.absoluteFill,
  dot: {
    position: 'absolute',
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderWidth: 1,
    borderRadius: DOT_SIZE / 2,
    backgroundColor: colors.white,
  },
  /** Semi-transparent white, so that the text is readable even on top of a line. */
  values: {
    position: 'absolute',
    padding: space.xs,
    borderRadius: theme.radius_sm,
    backgroundColor: 'rgba(255, 255, 255, 0.85)',
  },
});
