import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import type { VisitChartPoint, VisitMetric } from 'app/domain/report';
import { curveCatmullRom, line } from 'd3-shape';
import { useMemo } from 'react';
import { useWindowDimensions, View } from 'react-native';
import Svg, { G, Line, Path, Text } from 'react-native-svg';
import { ChartCursor } from './ChartCursor';
import {
  CHART_HEIGHT,
  getAxisMaximum,
  getAxisTicks,
  getLabeledIndexes,
  getSortedTimes,
  hasLine,
  type Point,
  type Scale,
  type Series,
  toPoints,
} from './chartScale';

const PADDING = { right: space.xl, top: space.lg, bottom: 28 };
const DIGIT_WIDTH = 7;
/** Width of a time label, including the gap to the next one. */
const TIME_LABEL_WIDTH = 34;

interface LineChartProps {
  data: readonly VisitChartPoint[];
  comparedData?: readonly VisitChartPoint[];
  /** The channel whose values are shown. */
  subTerminal: string;
  y: VisitMetric;
  /** Name of the metric, shown next to the value that the user touches. */
  yAxis: string;
  /** The maximum number of labels on the time axis. */
  maxAxisXSticks: number;
}

const NO_POINTS: readonly VisitChartPoint[] = [];

/** Line chart of a metric over the day, optionally compared with another day. Touching it shows the values. */
export function LineChart({
  data,
  comparedData = NO_POINTS,
  subTerminal,
  y,
  yAxis,
  maxAxisXSticks,
}: LineChartProps) {
  const { width } = useWindowDimensions();
  /** Today's line is the last one, so that it is drawn on top. */
  const series: readonly Series[] = useMemo(
    () => [
      { color: colors.red, points: toPoints(comparedData, subTerminal, y) },
      { color: colors.accent, points: toPoints(data, subTerminal, y) },
    ],
    [data, comparedData, subTerminal, y],
  );
  const points = series.flatMap((day) => day.points);
  const times = getSortedTimes(points);
  const highest = getAxisMaximum(points);
  const ticks = getAxisTicks(highest);
  const left = space.xl + DIGIT_WIDTH * String(ticks.at(-1)).length;
  const length = width - left - PADDING.right;
  const step = length / Math.max(1, times.length - 1);
  const scale: Scale = {
    width,
    x: (time) => left + times.indexOf(time) * step,
    y: (value) =>
      CHART_HEIGHT - PADDING.bottom - (value / highest) * (CHART_HEIGHT - PADDING.bottom - PADDING.top),
  };
  return (
    <View style={styles.chart}>
      <Svg width={width} height={CHART_HEIGHT}>
        <Axes
          {...{ scale, ticks, times, left, step }}
          maxLabels={Math.min(maxAxisXSticks, Math.floor(length / TIME_LABEL_WIDTH))}
        />
        {series.filter(hasLine).map((day) => (
          <Path key={day.color} d={getPath(day, scale)} stroke={day.color} strokeWidth={2} fill="none" />
        ))}
      </Svg>
      <ChartCursor series={series} yAxis={yAxis} scale={scale} />
    </View>
  );
}

const getPath = ({ points }: Series, scale: Scale) =>
  line<Point>()
    .x(({ time }) => scale.x(time))
    .y(({ value }) => scale.y(value))
    .curve(curveCatmullRom)([...points]) ?? '';

interface AxesProps {
  scale: Scale;
  ticks: readonly number[];
  times: readonly string[];
  maxLabels: number;
  left: number;
  step: number;
}

const Axes = ({ scale, ticks, times, maxLabels, left, step }: AxesProps) => (
  <G>
    {ticks.map((value) => (
      <G key={value}>
        <Line
          x1={left}
          x2={scale.width - PADDING.right}
          y1={scale.y(value)}
          y2={scale.y(value)}
          stroke={colors.line}
        />
        <Text x={left - 6} y={scale.y(value) + 4} fontSize={11} fill={colors.inkSoft} textAnchor="end">
          {value}
        </Text>
      </G>
    ))}
    {getLabeledIndexes(times.length, maxLabels).map((index) => (
      <Text
        key={index}
        x={left + index * step}
        y={CHART_HEIGHT - 8}
        fontSize={11}
        fill={colors.inkSoft}
        textAnchor="middle"
      >
        {times[index]}
      </Text>
    ))}
  </G>
);

const styles = createStyles({
  chart: { height: CHART_HEIGHT, backgroundColor: colors.white },
});
