import { getWithdrawalFee, parseWithdrawalAmount, validateWithdrawal } from './withdrawal';

test.each([
  ['', 1000, '提现金额必须大于0'],
  ['0', 1000, '提现金额必须大于0'],
  ['十', 1000, '提现金额必须为数字'],
  ['0.5', 1000, '提现金额不能低于手续费 ¥0.50'],
  ['10.5', 1000, undefined],
  ['10.51', 1000, '已超出最大可提现金额（含服务费¥0.50）'],
  ['10.501', 1000, '已超出最大可提现金额（含服务费¥0.50）'],
  // 1.1 * 100 is a little more than 110.
  ['1.1', 60, undefined],
])('%s yuan of %d fen: %s', (typed, usable, problem) => {
  expect(validateWithdrawal(typed, 50, usable)).toBe(problem);
});

test('what is sent are whole fen', () => {
  expect(['0.29', '1.1', '8.999', '1234567.89'].map(parseWithdrawalAmount)).toEqual([
    29, 110, 899, 123456789,
  ]);
});

test('a company pays twice the fee, however its account type is written', () => {
  expect(['12', 12, '11', 13].map((bankAccountType) => getWithdrawalFee({ id: 1, bankAccountType }))).toEqual(
    [100, 100, 50, 50],
  );
});
