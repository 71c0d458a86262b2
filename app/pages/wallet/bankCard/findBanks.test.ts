import { findBanks } from './findBanks';

const banks = ['青岛农商银行', '青岛银行', '青岛银行', '齐鲁银行', '青岛银行'].map((bankName, index) => ({
  id: index + 1,
  bankId: `${500 + index}`,
  bankName,
}));

test('findBanks returns the shortest names first, and adds a number to repeated names', () => {
  const found = findBanks(banks, '青岛');
  expect(found.map(({ shownName }) => shownName)).toEqual([
    '青岛银行',
    '青岛农商银行',
    '青岛银行（3）',
    '青岛银行（5）',
  ]);
  expect(new Set(found.map(({ bankName }) => bankName)).size).toBe(2);
});
