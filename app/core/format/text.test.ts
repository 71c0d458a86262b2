import { maskBankCardNumber, maskName, maskPhoneNumber } from './text';

test('masks names, phone numbers and card numbers without changing their length', () => {
  expect(maskPhoneNumber('13812345678')).toBe('138****5678');
  expect(['王', '王五', '欧阳小五'].map((name) => maskName(name))).toEqual(['王', '王*', '欧**五']);
  expect(maskBankCardNumber('6222021234567890')).toEqual(['6222', '****', '****', '7890']);
  expect(maskBankCardNumber('6222021234567890123')).toEqual(['622', '****', '****', '****', '0123']);
  expect(maskBankCardNumber('')).toEqual([]);
});
