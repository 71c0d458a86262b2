import { findError } from '../rules';
import { AntdFormValidator as is } from './AntdFormValidator';

test.each([
  ['12345', '请输入6位数字'],
  ['12345a', '请输入6位数字'],
  ['777777', '不能为重复的数字'],
  ['456789', '不能为连续的数字'],
  ['543210', '不能为连续的数字'],
  ['678987', '不能为连续的数字'],
  ['135790', undefined],
])('validating the payment password %s returns %s', (code, error) => {
  expect(findError([is.isPayPassword()], code, {})).toBe(error);
});

test.each([
  ['ID card numbers', is.isIDCardNumber(), '33010619991231123x', '3301061999133112345'],
  ['names', is.isChineseName(), '阿依古丽·买买提', '张 三'],
  ['passwords', is.isPassword(), 'abc123!', 'abcdef'],
  ['email addresses', is.isEmail(), 'li.lei@yaocen.com', 'li..lei@yaocen.com'],
  ['texts with four characters', is.stringRange(4, 4, '四位'), 'ab12', 'ab123'],
  ['numbers in a range', is.numberRange(1, 100, '1 到 100'), ' 99.5 ', '100.01'],
  ['a maximum, which ignores text that is no number,', is.numberMax(100, '最多 100'), '一百', '101'],
])('the rule for %s accepts a valid value and rejects an invalid one', (_name, rule, right, wrong) => {
  expect(findError([rule], right, {})).toBeUndefined();
  expect(findError([rule], wrong, {})).toBeTruthy();
});
