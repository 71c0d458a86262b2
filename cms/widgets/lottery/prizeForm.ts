import type { Rules } from 'app/components/form/rules';
import { emailRule, mobileRule } from 'app/core/rules';
import { type PrizeReceiver, ReceiveType } from 'app/records/lottery';

interface PrizeField {
  name: keyof PrizeReceiver;
  label: string;
  rules: Rules<PrizeReceiver>;
}

const filled = (message: string) => ({
  validator: (text = '') => (text.trim() ? undefined : message),
});
const atMost = (length: number, message: string) => ({
  validator: (text = '') => (text.length > length ? message : undefined),
});

export const prizeFields: Record<number, PrizeField> = {
  [ReceiveType.mobile]: {
    name: 'mobile',
    label: '手机号:',
    rules: [filled('请输入手机号'), { pattern: mobileRule, message: '请输入正确的手机号' }],
  },
  [ReceiveType.email]: {
    name: 'email',
    label: '邮 箱:',
    rules: [filled('请输入邮箱'), { pattern: emailRule, message: '请输入正确的邮箱' }],
  },
  [ReceiveType.address]: {
    name: 'detail',
    label: '地 址:',
    rules: [filled('请输入地址'), atMost(50, '地址不能超过50个字符')],
  },
  [ReceiveType.name]: {
    name: 'receiveUserName',
    label: '姓 名:',
    rules: [filled('请输入姓名'), atMost(10, '姓名不能超过10个字符')],
  },
};
