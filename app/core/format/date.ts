export const padTwoDigits = (number: number) => String(number).padStart(2, '0');

const fields: Record<string, (date: Date) => string> = {
  Y: (date) => String(date.getFullYear()),
  M: (date) => padTwoDigits(date.getMonth() + 1),
  D: (date) => padTwoDigits(date.getDate()),
  H: (date) => padTwoDigits(date.getHours()),
  h: (date) => padTwoDigits(date.getHours()),
  m: (date) => padTwoDigits(date.getMinutes()),
  s: (date) => padTwoDigits(date.getSeconds()),
};

const LOCAL_TIME = /^(\d{4})[-/](\d{1,2})[-/](\d{1,2})(?:[ T](\d{1,2}):(\d{1,2})(?::(\d{1,2}))?)?$/;

/**
 * Parses a time. Accepts slashes and one-digit hours, which not every JavaScript engine can parse. A string of digits
 * is a timestamp.
 */
export function parseDate(time: number | string | Date): Date {
  if (typeof time !== 'string') return new Date(time);
  const match = LOCAL_TIME.exec(time.trim());
  if (!match) return new Date(/^\d+$/.test(time) ? Number(time) : time);
  const [year, month, day, hour, minute, second] = match.slice(1).map((digits = '0') => Number(digits));
  return new Date(year, month - 1, day, hour, minute, second);
}

/**
 * Formats a time in the device's time zone. Repeated letters make no difference: `M.D h:m` and `MM.DD HH:mm` both give
 * `06.01 09:30`. Returns '' if the time is missing or invalid.
 */
export function formatDate(time: number | string | Date | null | undefined, pattern = 'Y-M-D h:m:s'): string {
  if (time === null || time === undefined || time === '') return '';
  const date = parseDate(time);
  if (Number.isNaN(date.getTime())) return '';
  return pattern.replace(/([YMDHhms])\1*/g, (_, letter: string) => fields[letter](date));
}

export { formatDate as dateFormat };
