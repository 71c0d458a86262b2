/** The same day of the next year; a 29 February is followed by the 28th. */
export function addYear(time: number): Date {
  const date = new Date(time);
  const month = date.getMonth();
  date.setFullYear(date.getFullYear() + 1);
  if (date.getMonth() !== month) date.setDate(0);
  return date;
}
