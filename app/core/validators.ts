import { emailRule, mobileRule } from './regexRules';

/** Returns an error message, or undefined if the value is valid. A form's rule may replace the message. */
export type Validator = (value?: string) => string | undefined;

const messageWhen = (wrong: boolean, message: string) => (wrong ? message : undefined);

/** Accepts an empty value, because required fields have a rule of their own. */
const matches =
  (pattern: RegExp, message: string): Validator =>
  (value = '') =>
    messageWhen(value !== '' && !pattern.test(value), message);

/** Like `matches`, but rejects an empty value. */
const consistsOf =
  (pattern: RegExp, message: string): Validator =>
  (value = '') =>
    messageWhen(!pattern.test(value), message);

const MONTH = '(?:0\\d|1[0-2])';
const DAY = '(?:[0-2]\\d|3[01])';
const identityNumber = new RegExp(
  `^[1-9]\\d{7}${MONTH}${DAY}\\d{3}$|^[1-9]\\d{5}[1-9]\\d{3}${MONTH}${DAY}\\d{3}[\\dX]$`,
);
const CHINESE_ONLY = '不允许输入数字、字母、特殊字符、空格等';

export const checkPhone = matches(mobileRule, '请输入正确的手机号');
export const checkEmail = matches(emailRule, '请输入正确的邮箱地址');
export const checkIdcard = matches(identityNumber, '请输入正确的身份证号码');
export const valiNotEmpty = matches(/\S/, '不能为全空字符');

export const checkPassword = consistsOf(/^\s*\w[\w\s]*$/, '密码仅允许由字符、数字或下划线组成');
export const valChineseWord = consistsOf(/^[\u4e00-\u9fa5]+$/, CHINESE_ONLY);
/** Allows parentheses, which company names may contain. */
export const valChineseWord2 = consistsOf(/^[\u4e00-\u9fa5()（）]+$/, CHINESE_ONLY);
export const valInteger = consistsOf(/^\d+$/, '只允许输入数字');
export const valmoney = consistsOf(/^\d+(\.\d{1,2})?$/, '请输入正确的金额格式！');

export const repeat =
  (other?: string): Validator =>
  (value = '') =>
    messageWhen(value !== (other ?? ''), '两次输入不一致');

export const notRepeat =
  (other?: string): Validator =>
  (value = '') =>
    messageWhen(value !== '' && value === other, '两次输入不能一致');

/** Accepts numbers between the limits, excluding both. */
export const checkInterval =
  (maximum: number, minimum = 0): Validator =>
  (value = '') =>
    messageWhen(
      !(Number(value) > minimum && Number(value) < maximum),
      `请输入大于${minimum}小于${maximum}的数字`,
    );

export const checkAgree =
  (isTicked: boolean): Validator =>
  () =>
    messageWhen(!isTicked, '注册需要同意用户协议');

export const valiMaxLength =
  (length: number): Validator =>
  (value = '') =>
    messageWhen(value.length > length, `最多不能超过${length}字符`);
