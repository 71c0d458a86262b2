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
])('the payment password %s: %s', (code, problem) => {
  expect(findError([is.isPayPassword()], code, {})).toBe(problem);
});

test.each([
  ['an identity number', is.isIDCardNumber(), '33010619991231123x', '3301061999133112345'],
  ['a name', is.isChineseName(), '阿依古丽·买买提', '张 三'],
  ['a password', is.isPassword(), 'abc123!', 'abcdef'],
  ['an e-mail address', is.isEmail(), 'li.lei@yaocen.com', 'li..lei@yaocen.com'],
  ['a text of four', is.stringRange(4, 4, '四位'), 'ab12', 'ab123'],
  ['an amount in a range', is.numberRange(1, 100, '1 到 100'), ' 99.5 ', '100.01'],
  ['a text that is no number', is.numberMax(100, '最多 100'), '一百', '101'],
])('%s is told from one that only looks like it', (_name, rule, right, wrong) => {
  expect(findError([rule], right, {})).toBeUndefined();
  expect(findError([rule], wrong, {})).toBeTruthy();
});
