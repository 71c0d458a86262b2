/*
 * Checks day headings and page periods against a fixed current time.
 */
import { formatBrowsingDay, getPagePeriod } from './footprint';

/**
 * Without an offset, a date with a time is parsed as local time.
 */
const at = (text: string) => new Date(text).getTime();

test.each([
  ['2027-03-01', '2027-03-01T00:05', '今天'],
  ['2027-02-28', '2027-03-01T00:05', '昨天'],
  ['2027-02-27', '2027-03-01T23:59', '2027-02-27'],
])('the browsing day %s, viewed at %s, has the heading %s', (day, now, title) => {
  expect(formatBrowsingDay(day, at(now))).toBe(title);
});

// Page 1 starts 6 days before today, and page 2 ends 7 days before it.
test('getPagePeriod returns consecutive weeks, even across the end of a month', () => {
  expect(getPagePeriod(1, at('2027-03-03T12:00'))).toEqual({ begin: '2027-02-25', end: '2027-03-03' });
  expect(getPagePeriod(2, at('2027-03-03T12:00'))).toEqual({ begin: '2027-02-18', end: '2027-02-24' });
});
