import type { VisitChartPoint, VisitFigure } from 'app/records/report';

export const CHART_HEIGHT = 260;

/** A day's points, in the colour of their line. */
export interface Series {
  color: string;
  points: readonly VisitChartPoint[];
}

/** One point draws none. */
export const isLine = ({ points }: Series) => points.length > 1;

/** Where things stand on the chart. */
export interface Scale {
  width: number;
  x: (point: VisitChartPoint) => number;
  y: (value: number) => number;
}

/** A quarter more than the largest value; something for a day without any. */
export function highestOf(points: readonly VisitChartPoint[], y: VisitFigure): number {
  const most = Math.max(0, ...points.map((point) => point[y]));
  return most > 0 ? (most * 5) / 4 : 1;
}

const LINES = 5;

/** Round values up to the highest, some five of them. Nobody comes by halves. */
export function ticksUpTo(highest: number): number[] {
  const rough = Math.max(1, highest / LINES);
  const unit = 10 ** Math.floor(Math.log10(rough));
  const step = [1, 2, 5, 10].map((times) => times * unit).find((size) => size >= rough) ?? rough;
  return Array.from({ length: Math.floor(highest / step) + 1 }, (_, place) => place * step);
}

/** The places that keep their label when there is room for so many. */
export function labelledPlaces(count: number, most: number): number[] {
  const every = Math.max(1, Math.ceil(count / most));
  return Array.from({ length: Math.ceil(count / every) }, (_, place) => place * every);
}
