import type { Rules } from 'app/components/form/rules';
import { emailRule, mobileRule } from 'app/core/regexRules';
import { type PrizeReceiver, ReceiveType } from 'app/domain/lottery';

interface PrizeField {
  name: keyof PrizeReceiver;
  label: string;
  rules: Rules<PrizeReceiver>;
}

const notBlank = (message: string) => ({
  validator: (text = '') => (text.trim() ? undefined : message),
});
const maxLength = (length: number, message: string) => ({
  validator: (text = '') => (text.length > length ? message : undefined),
});

export const prizeFields: Record<number, PrizeField> = {
  [ReceiveType.mobile]: {
    name: 'mobile',
    label: '手机号:',
    rules: [notBlank('请输入手机号'), { pattern: mobileRule, message: '请输入正确的手机号' }],
  },
  [ReceiveType.email]: {
    name: 'email',
    label: '邮 箱:',
    rules: [notBlank('请输入邮箱'), { pattern: emailRule, message: '请输入正确的邮箱' }],
  },
  [ReceiveType.address]: {
    name: 'detail',
    label: '地 址:',
    rules: [notBlank('请输入地址'), maxLength(50, '地址不能超过50个字符')],
  },
  [ReceiveType.name]: {
    name: 'receiveUserName',
    label: '姓 名:',
    rules: [notBlank('请输入姓名'), maxLength(10, '姓名不能超过10个字符')],
  },
};
