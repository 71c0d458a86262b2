import { type Rule, required } from '../rules';

type ValidationRule = Rule<object, unknown>;

const toText = (value: unknown) => String(value ?? '');
const rejectIf = (message: string, isWrong: (value: unknown) => boolean): ValidationRule => ({
  validator: (value) => (isWrong(value) ? message : undefined),
});
/** Returns a rule that requires the pattern. Empty text fails too, unless the pattern allows it. */
const match = (message: string, pattern: RegExp) =>
  rejectIf(message, (value) => !pattern.test(toText(value)));
const length = (message: string, min: number, max: number) =>
  rejectIf(message, (value) => toText(value).length < min || toText(value).length > max);
/** Returns a rule for a minimum and a maximum. Text that isn't a number passes, because another rule rejects it. */
const amount = (message: string, min: number, max: number) =>
  rejectIf(message, (value) => Number(toText(value)) < min || Number(toText(value)) > max);

const idCardNumber =
  /^([1-6][1-9]|50)\d{4}(18|19|20)\d{2}((0[1-9])|10|11|12)(([0-2][1-9])|10|20|30|31)\d{3}[0-9Xx]$/;
const email = /^[A-Za-z0-9]+(?:[_|.][A-Za-z0-9]+)*@[A-Za-z0-9]+(?:[_|.][A-Za-z0-9]+)*\.[A-Za-z]{2,3}$/;
const password = /^(?=.*\d)(?=.*[A-Za-z])[\dA-Za-z~!@#$%^&*]{6,20}$/;

/** Payment passwords must not be a part of this sequence, because they would be easy to guess. */
const CONSECUTIVE_DIGITS = '0123456789876543210';

const payPassword = (value: unknown) => {
  const code = toText(value);
  if (!/^\d{6}$/.test(code)) return '请输入6位数字';
  if (/^(\d)\1+$/.test(code)) return '不能为重复的数字';
  return CONSECUTIVE_DIGITS.includes(code) ? '不能为连续的数字' : undefined;
};

/** The validation rules for the forms of the wallet. */
export const AntdFormValidator = {
  required: (message = ''): ValidationRule => required(message),
  custom: <Values, Value>(validator: Rule<Values, Value>['validator']): Rule<Values, Value> => ({
    validator,
  }),
  isIDCardNumber: () => match('请输入正确的身份证号', idCardNumber),
  isPhone: () => match('请输入正确的手机号码', /^1\d{10}$/),
  isEmail: () => match('请输入正确的邮箱地址', email),
  isChineseName: () => match('请勿输入数字、字母、特殊字符、空格等', /^[\u4e00-\u9fa5|\xb7]+$/),
  isPassword: () => match('6-20位数字、字母及特殊符号，且必须包含数字、字母', password),
  isPayPassword: (): ValidationRule => ({ validator: payPassword }),
  stringMinLength: (min = 0, message = '') => length(message, min, Infinity),
  stringMaxLength: (max = 0, message = '') => length(message, 0, max),
  stringRange: (min = 0, max = 0, message = '') => length(message, min, max),
  numberMin: (min = 0, message = '') => amount(message, min, Infinity),
  numberMax: (max = 0, message = '') => amount(message, -Infinity, max),
  numberRange: (min = 0, max = 0, message = '') => amount(message, min, max),
};
