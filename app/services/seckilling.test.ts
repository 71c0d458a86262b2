import { getSoldPercent } from 'app/domain/flashSale';
import { formatClockTime } from './seckilling';

test.each([
  ['8:00', '08:00'],
  ['24:00', '00:00'],
  ['9:5', '09:05'],
  [10, '10'],
])('formatClockTime(%j) returns "%s"', (time, expected) => expect(formatClockTime(time)).toBe(expected));

test.each([
  [{ stockQuantity: 10, canBuyQuantity: 7 }, 30],
  [{ stockQuantity: 40, canBuyQuantity: 1 }, 90],
  [{ stockQuantity: 0, canBuyQuantity: 0 }, 0],
  [{ stockQuantity: 10, canBuyQuantity: 12 }, 0],
])('getSoldPercent(%j) returns %d', (stock, percent) => expect(getSoldPercent(stock)).toBe(percent));
