import type { WheelOption } from './Wheel';

/** The first and the last day that the user can select, both at midnight. */
export interface DateRange {
  from: Date;
  to: Date;
}

export type DatePart = 'year' | 'month' | 'day';

export const getDateParts = (date: Date) => ({
  year: date.getFullYear(),
  month: date.getMonth() + 1,
  day: date.getDate(),
});
const getLastDay = (year: number, month: number) => new Date(year, month, 0).getDate();

export const toStartOfDay = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate());

export function clampDate(date: Date, { from, to }: DateRange): Date {
  if (date < from) return from;
  return date > to ? to : date;
}

/**
 * Returns the date with another year, month or day, but within the range. The 31st becomes the last day of a shorter
 * month.
 */
export function setDatePart(date: Date, field: DatePart, value: number, range: DateRange): Date {
  const { year, month, day }: Record<DatePart, number> = { ...getDateParts(date), [field]: value };
  return clampDate(new Date(year, month - 1, Math.min(day, getLastDay(year, month))), range);
}

/** Returns the years, months or days that the user can select without leaving the range. */
export function getDateOptions(date: Date, field: DatePart, { from, to }: DateRange): WheelOption<number>[] {
  const { year, month } = getDateParts(date);
  const bounds = { year: [0, 0], month: [1, 12], day: [1, getLastDay(year, month)] }[field];
  const isAt = (edge: Date) =>
    field === 'year' || (year === edge.getFullYear() && (field === 'month' || month === edge.getMonth() + 1));
  const first = isAt(from) ? getDateParts(from)[field] : bounds[0];
  const last = isAt(to) ? getDateParts(to)[field] : bounds[1];
  const unit = { year: '年', month: '月', day: '日' }[field];
  return Array.from({ length: last - first + 1 }, (_, step) => ({
    value: first + step,
    label: `${first + step}${unit}`,
  }));
}
