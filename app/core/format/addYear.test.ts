import { formatDate } from 'app/core/format/date';
import { addYear } from './addYear';

test.each([
  ['2027-01-01 09:00', '2028-01-01'],
  ['2028-02-29 09:00', '2029-02-28'],
])('a year after %s is %s', (day, next) => {
  expect(formatDate(addYear(new Date(day).getTime()), 'Y-M-D')).toBe(next);
});
