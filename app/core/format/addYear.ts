/** Returns the same day of the next year. For February 29, this is February 28. */
export function addYear(time: number): Date {
  const date = new Date(time);
  const month = date.getMonth();
  date.setFullYear(date.getFullYear() + 1);
  if (date.getMonth() !== month) date.setDate(0);
  return date;
}
