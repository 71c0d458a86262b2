import { type Rules, required } from 'app/components/form/rules';
import { mobileEmailRule } from 'app/core/regexRules';
import { checkIdcard } from 'app/core/validators';
import type { channelConfig } from 'app/domain/payment/banks';

export type CardType = '10' | '20';

export interface PaymentCardValues {
  bankId: string;
  bankName: (typeof channelConfig)[number];
  accountname: string;
  idCard: string;
  /** Only credit cards have a validity date and a CVN2. */
  Validity?: string;
  CVN2?: string;
  phoneId: string;
  verificationCode: string;
}

export const cardNumberRules: Rules = [
  required('请输入银行卡号'),
  { pattern: /^[1-9]\d{15,18}$/, message: '请输入正确的银行卡号' },
];

/** Check only for missing values, so that these are reported first. `validateCardPayment` checks the formats. */
export const cardRules = {
  bankId: [required('请输入银行卡号')],
  accountname: [required('请输入账户名称')],
  idCard: [required('请输入身份证信息')],
  Validity: [required('请输入有效期号码')],
  CVN2: [required('请输入CVN2号')],
  phoneId: [required('请输入手机号')],
  verificationCode: [required('请输入短信验证码')],
};

const isDigits = (text: string | undefined, count: number) => new RegExp(`^\\d{${count}}$`).test(text ?? '');

type Check = (values: Partial<PaymentCardValues>) => string | undefined | false;

const checkPhone: Check = ({ phoneId = '' }) => !mobileEmailRule.test(phoneId) && '请输入正确的手机号';
const checkHolder: Check = ({ accountname }) => !accountname && '请输入账户名称';
const checkIdentity: Check = ({ idCard }) => (idCard ? checkIdcard(idCard) : '请输入正确的身份证号码');
const checkCode: Check = ({ verificationCode }) => !isDigits(verificationCode, 6) && '请输入正确的6位验证码';
const creditChecks: Check[] = [
  ({ CVN2 }) => !isDigits(CVN2, 3) && '请输入正确的信用卡背面三位',
  ({ Validity }) => !isDigits(Validity, 4) && '请输入正确的有效期',
];

const findProblem = (
  checks: Check[],
  values: Partial<PaymentCardValues>,
  cardType: CardType,
): string | undefined => {
  const all = cardType === '20' ? [...checks, ...creditChecks] : checks;
  for (const check of all) {
    const problem = check(values);
    if (problem) return problem;
  }
  return undefined;
};

/** Returns why the SMS code can't be requested yet, or undefined if the data is valid. */
export const validateCard = (values: Partial<PaymentCardValues>, cardType: CardType) =>
  findProblem([checkPhone, checkHolder, checkIdentity], values, cardType);

/** Returns why the card can't be charged yet, or undefined if the data is valid. */
export const validateCardPayment = (values: Partial<PaymentCardValues>, cardType: CardType) =>
  findProblem([checkCode, checkPhone, checkIdentity], values, cardType);
