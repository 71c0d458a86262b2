import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import type { VisitChartPoint, VisitFigure } from 'app/records/report';
import { curveCatmullRom, line } from 'd3-shape';
import { useMemo } from 'react';
import { useWindowDimensions, View } from 'react-native';
import Svg, { G, Line, Path, Text } from 'react-native-svg';
import { Cursor } from './Cursor';
import {
  CHART_HEIGHT,
  highestOf,
  isLine,
  labelledPlaces,
  type Scale,
  type Series,
  ticksUpTo,
} from './chartScale';

const ROOM = { right: space.xl, top: space.lg, bottom: 28 };
const DIGIT = 7;
/** A time and the room beside it. */
const TIME = 34;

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

const NO_POINTS: readonly VisitChartPoint[] = [];

/** A figure over the day, beside that of another day; a finger on it reads the values. */
export function LineChart({
  data,
  comparedData = NO_POINTS,
  subTerminal,
  y,
  yAxis,
  maxAxisXSticks,
}: LineChartProps) {
  const { width } = useWindowDimensions();
  /** Today's is drawn last, over the other. */
  const series: readonly Series[] = useMemo(() => {
    const ofTerminal = (points: readonly VisitChartPoint[]) =>
      points.filter((point) => point.subTerminal === subTerminal);
    return [
      { color: colors.red, points: ofTerminal(comparedData) },
      { color: colors.accent, points: ofTerminal(data) },
    ];
  }, [data, comparedData, subTerminal]);
  const times = series
    .map(({ points }) => points.map(({ showTime }) => showTime))
    .reduce((one, other) => (other.length > one.length ? other : one));
  const highest = highestOf(
    series.flatMap(({ points }) => points),
    y,
  );
  const ticks = ticksUpTo(highest);
  const left = space.xl + DIGIT * String(ticks.at(-1)).length;
  const length = width - left - ROOM.right;
  const step = length / Math.max(1, times.length - 1);
  const scale: Scale = {
    width,
    x: ({ showTime }) => left + times.indexOf(showTime) * step,
    y: (value) => CHART_HEIGHT - ROOM.bottom - (value / highest) * (CHART_HEIGHT - ROOM.bottom - ROOM.top),
  };
  return (
    <View style={styles.chart}>
      <Svg width={width} height={CHART_HEIGHT}>
        <Axes
          {...{ scale, ticks, times, left, step }}
          most={Math.min(maxAxisXSticks, Math.floor(length / TIME))}
        />
        {series.filter(isLine).map(({ color, points }) => (
          <Path key={color} d={pathOf(points, y, scale)} stroke={color} strokeWidth={2} fill="none" />
        ))}
      </Svg>
      <Cursor series={series} y={y} yAxis={yAxis} scale={scale} />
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
  ticks: readonly number[];
  times: readonly string[];
  most: number;
  left: number;
  step: number;
}

const Axes = ({ scale, ticks, times, most, left, step }: AxesProps) => (
  <G>
    {ticks.map((value) => (
      <G key={value}>
        <Line
          x1={left}
          x2={scale.width - ROOM.right}
          y1={scale.y(value)}
          y2={scale.y(value)}
          stroke={colors.line}
        />
        <Text x={left - 6} y={scale.y(value) + 4} fontSize={11} fill={colors.inkSoft} textAnchor="end">
          {value}
        </Text>
      </G>
    ))}
    {labelledPlaces(times.length, most).map((place) => (
      <Text
        key={place}
        x={left + place * step}
        y={CHART_HEIGHT - 8}
        fontSize={11}
        fill={colors.inkSoft}
        textAnchor="middle"
      >
        {times[place]}
      </Text>
    ))}
  </G>
);

const styles = createStyles({
  chart: { height: CHART_HEIGHT, backgroundColor: colors.white },
});
