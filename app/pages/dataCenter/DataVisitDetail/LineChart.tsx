import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import type { VisitChartPoint, VisitFigure } from 'app/records/report';
import { curveCatmullRom, line } from 'd3-shape';
import { memo, useState } from 'react';
import { type GestureResponderEvent, useWindowDimensions, View } from 'react-native';
import Svg, { Circle, G, Line, Path, Text } from 'react-native-svg';
import { highestOf, labelledPlaces, ticksUpTo } from './chartScale';

const HEIGHT = 260;
const ROOM = { left: 48, right: space.lg, top: space.lg, bottom: 28 };

interface LineChartProps {
  data: readonly VisitChartPoint[];
  comparedData?: readonly VisitChartPoint[];
  /** Whose points are drawn. */
  subTerminal: string;
  y: VisitFigure;
  /** What a value is called at the finger. */
  yAxis: string;
  /** How many times may stand under the chart. */
  maxAxisXSticks: number;
}

interface Series {
  color: string;
  points: readonly VisitChartPoint[];
}

interface Scale {
  width: number;
  x: (point: VisitChartPoint) => number;
  y: (value: number) => number;
}

/** A figure over the day, beside that of another day; a finger on it reads the values. */
export function LineChart({
  data,
  comparedData = [],
  subTerminal,
  y,
  yAxis,
  maxAxisXSticks,
}: LineChartProps) {
  const { width } = useWindowDimensions();
  const ofTerminal = (points: readonly VisitChartPoint[]) =>
    points.filter((point) => point.subTerminal === subTerminal);
  const today = { color: colors.accent, points: ofTerminal(data) };
  const compared = { color: colors.red, points: ofTerminal(comparedData) };
  const times = [today, compared]
    .map(({ points }) => points.map(({ showTime }) => showTime))
    .reduce((one, other) => (other.length > one.length ? other : one));
  const highest = highestOf([...today.points, ...compared.points], y);
  const step = (width - ROOM.left - ROOM.right) / Math.max(1, times.length - 1);
  const scale: Scale = {
    width,
    x: ({ showTime }) => ROOM.left + times.indexOf(showTime) * step,
    y: (value) => HEIGHT - ROOM.bottom - (value / highest) * (HEIGHT - ROOM.bottom - ROOM.top),
  };
  const drawn = [compared, today].filter(({ points }) => points.length > 1);
  const key = [subTerminal, y, today.points.length, compared.points.length, highest].join(' ');
  return (
    <View style={styles.chart}>
      <Svg width={width} height={HEIGHT}>
        <Axes scale={scale} highest={highest} times={times} most={maxAxisXSticks} step={step} />
        {drawn.map(({ color, points }) => (
          <Path key={color} d={pathOf(points, y, scale)} stroke={color} strokeWidth={2} fill="none" />
        ))}
      </Svg>
      <Cursor key={key} series={drawn} y={y} yAxis={yAxis} scale={scale} />
    </View>
  );
}

const pathOf = (points: readonly VisitChartPoint[], y: VisitFigure, scale: Scale) =>
  line<VisitChartPoint>()
    .x(scale.x)
    .y((point) => scale.y(point[y]))
    .curve(curveCatmullRom)([...points]) ?? '';

interface AxesProps {
  scale: Scale;
  highest: number;
  times: readonly string[];
  most: number;
  step: number;
}

const Axes = ({ scale, highest, times, most, step }: AxesProps) => (
  <G>
    {ticksUpTo(highest).map((value) => (
      <G key={value}>
        <Line
          x1={ROOM.left}
          x2={scale.width - ROOM.right}
          y1={scale.y(value)}
          y2={scale.y(value)}
          stroke={colors.line}
        />
        <Text x={ROOM.left - 6} y={scale.y(value) + 4} fontSize={11} fill={colors.inkSoft} textAnchor="end">
          {value}
        </Text>
      </G>
    ))}
    {labelledPlaces(times.length, most).map((place) => (
      <Text
        key={place}
        x={ROOM.left + place * step}
        y={HEIGHT - 8}
        fontSize={11}
        fill={colors.inkSoft}
        textAnchor="middle"
      >
        {times[place]}
      </Text>
    ))}
  </G>
);

interface CursorProps {
  series: readonly Series[];
  y: VisitFigure;
  yAxis: string;
  scale: Scale;
}

/** Only this is drawn again while the finger moves. */
const Cursor = memo(function Cursor({ series, y, yAxis, scale }: CursorProps) {
  const [active, setActive] = useState<{ color: string; point: VisitChartPoint }>();
  const follow = ({ nativeEvent: { locationX, locationY } }: GestureResponderEvent) => {
    const distance = (point: VisitChartPoint) =>
      Math.hypot(scale.x(point) - locationX, scale.y(point[y]) - locationY);
    const all = series.flatMap(({ color, points }) => points.map((point) => ({ color, point })));
    if (all.length > 0)
      setActive(all.reduce((one, other) => (distance(other.point) < distance(one.point) ? other : one)));
  };
  const [x, top] = active ? [scale.x(active.point), scale.y(active.point[y])] : [0, 0];
  const isAtEnd = x > scale.width / 2;
  const label = { x: x + (isAtEnd ? -8 : 8), fontSize: 12, textAnchor: isAtEnd ? 'end' : 'start' } as const;
  return (
    <View
      style={styles.touched}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={follow}
      onResponderMove={follow}
    >
      {active && (
        <Svg width={scale.width} height={HEIGHT} pointerEvents="none">
          <Circle cx={x} cy={top} r={3} fill={colors.white} stroke={active.color} />
          <Text {...label} y={Math.max(top - 20, 12)} fill={active.color}>
            {`${yAxis}:${active.point[y]}`}
          </Text>
          <Text {...label} y={Math.max(top - 6, 26)} fill={active.color}>
            {`时间:${active.point.showTime}`}
          </Text>
        </Svg>
      )}
    </View>
  );
});

const styles = createStyles({
  chart: { height: HEIGHT, backgroundColor: colors.white },
  touched: { position: 'absolute', left: 0, right: 0, top: 0, height: HEIGHT },
});
