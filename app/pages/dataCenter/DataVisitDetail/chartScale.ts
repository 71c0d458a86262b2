import type { VisitChartPoint, VisitFigure } from 'app/domain/report';

export const CHART_HEIGHT = 260;

export interface Point {
  time: string;
  value: number;
}

/** A figure of one terminal over a day. */
export const toPoints = (
  visits: readonly VisitChartPoint[],
  subTerminal: string,
  figure: VisitFigure,
): Point[] =>
  visits
    .filter((visit) => visit.subTerminal === subTerminal)
    .map((visit) => ({ time: visit.showTime, value: visit[figure] ?? 0 }));

/** A day's points, in the colour of their line. */
export interface Series {
  color: string;
  points: readonly Point[];
}

/** One point draws none. */
export const hasLine = ({ points }: Series) => points.length > 1;

/** Where things stand on the chart. */
export interface Scale {
  width: number;
  x: (time: string) => number;
  y: (value: number) => number;
}

/** A quarter more than the largest value; something for a day without any. */
export function getAxisMaximum(points: readonly Point[]): number {
  const most = Math.max(0, ...points.map(({ value }) => value));
  return most > 0 ? (most * 5) / 4 : 1;
}

/** Each time of any of the days, the earliest first. Not every day has them all, and "8:00" is before "10:00". */
export const getSortedTimes = (points: readonly Point[]): string[] =>
  [...new Set(points.map(({ time }) => time))].sort(
    (one, other) => one.length - other.length || (one < other ? -1 : 1),
  );

const GRID_LINES = 5;

/** Round values up to the highest, some five of them. Nobody comes by halves. */
export function getAxisTicks(highest: number): number[] {
  const rough = Math.max(1, highest / GRID_LINES);
  const unit = 10 ** Math.floor(Math.log10(rough));
  const step = [1, 2, 5, 10].map((times) => times * unit).find((size) => size >= rough) ?? rough;
  return Array.from({ length: Math.floor(highest / step) + 1 }, (_, index) => index * step);
}

/** The places that keep their label when there is room for so many. */
export function getLabeledIndexes(count: number, most: number): number[] {
  const every = Math.max(1, Math.ceil(count / most));
  return Array.from({ length: Math.ceil(count / every) }, (_, index) => index * every);
}
