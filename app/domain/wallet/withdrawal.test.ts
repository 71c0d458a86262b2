import { getWithdrawalFee, parseWithdrawalAmount, validateWithdrawal } from './withdrawal';

test.each([
  ['', 1000, '提现金额必须大于0'],
  ['0', 1000, '提现金额必须大于0'],
  ['十', 1000, '提现金额必须为数字'],
  ['0.5', 1000, '提现金额不能低于手续费 ¥0.50'],
  ['10.5', 1000, undefined],
  ['10.51', 1000, '已超出最大可提现金额（含服务费¥0.50）'],
  ['10.501', 1000, '已超出最大可提现金额（含服务费¥0.50）'],
  // 1.1 * 100 is slightly more than 110 in floating point.
  ['1.1', 60, undefined],
])(
  'validateWithdrawal of "%s" yuan with a fee of 0.50 and a balance of %d fen returns %s',
  (typed, usable, problem) => {
    expect(validateWithdrawal(typed, 50, usable)).toBe(problem);
  },
);

test('parseWithdrawalAmount returns whole fen, rounded down', () => {
  expect(['0.29', '1.1', '8.999', '1234567.89'].map(parseWithdrawalAmount)).toEqual([
    29, 110, 899, 123456789,
  ]);
});

test('the fee is 1 yuan for company accounts, and 0.50 yuan for others', () => {
  expect(['12', 12, '11', 13].map((bankAccountType) => getWithdrawalFee({ id: 1, bankAccountType }))).toEqual(
    [100, 100, 50, 50],
  );
});
