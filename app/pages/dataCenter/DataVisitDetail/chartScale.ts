import type { VisitChartPoint, VisitMetric } from 'app/domain/report';

export const CHART_HEIGHT = 260;

export interface Point {
  time: string;
  value: number;
}

/** Returns the values of a metric for one channel over the day. */
export const toPoints = (
  visits: readonly VisitChartPoint[],
  subTerminal: string,
  metric: VisitMetric,
): Point[] =>
  visits
    .filter((visit) => visit.subTerminal === subTerminal)
    .map((visit) => ({ time: visit.showTime, value: visit[metric] ?? 0 }));

/** The values of one day, with the color of their line. */
export interface Series {
  color: string;
  points: readonly Point[];
}

/** A line needs at least two points. */
export const hasLine = ({ points }: Series) => points.length > 1;

/** Converts times and values to positions on the chart. */
export interface Scale {
  width: number;
  x: (time: string) => number;
  y: (value: number) => number;
}

/**
 * Returns the upper end of the value axis: 25 % above the largest value, or 1 if there were no visits, to avoid
 * dividing by zero.
 */
export function getAxisMaximum(points: readonly Point[]): number {
  const largest = Math.max(0, ...points.map(({ value }) => value));
  return largest > 0 ? (largest * 5) / 4 : 1;
}

/** Returns all times that occur on any day, in order. Shorter strings come first, because "8:00" is before "10:00". */
export const getSortedTimes = (points: readonly Point[]): string[] =>
  [...new Set(points.map(({ time }) => time))].sort(
    (one, other) => one.length - other.length || (one < other ? -1 : 1),
  );

const GRID_LINES = 5;

/**
 * Returns about five round values to label the value axis with. They are integers, because half a visitor makes no
 * sense.
 */
export function getAxisTicks(highest: number): number[] {
  const rough = Math.max(1, highest / GRID_LINES);
  const unit = 10 ** Math.floor(Math.log10(rough));
  const step = [1, 2, 5, 10].map((times) => times * unit).find((size) => size >= rough) ?? rough;
  return Array.from({ length: Math.floor(highest / step) + 1 }, (_, index) => index * step);
}

/** Returns the indexes of the points whose time is labeled, so that there are at most `maxLabels`. */
export function getLabeledIndexes(count: number, maxLabels: number): number[] {
  const every = Math.max(1, Math.ceil(count / maxLabels));
  return Array.from({ length: Math.ceil(count / every) }, (_, index) => index * every);
}
