import { captchaField } from 'app/components/account/accountFields';
import type { FormList } from 'app/components/form/FormHoc/fields';
import { required } from 'app/components/form/rules';
import { passwordRule } from 'app/core/regexRules';
import type { CompanyRegistration } from 'app/domain/registration';
import type { ReactNode } from 'react';
import type { CompanyAccountType } from './companyAccounts';

export interface CompanyValues extends Omit<CompanyRegistration, 'type'> {
  /** The company that the account belongs to. It comes from the server and can't be edited. */
  companyName: string;
}

interface FieldParts {
  onAccountChange: (account: string) => void;
  renderCodeButton: () => ReactNode;
}

export const companyFields = (
  { type, label, requiredText, invalidText, pattern }: CompanyAccountType,
  { onAccountChange, renderCodeButton }: FieldParts,
): FormList<CompanyValues> => [
  {
    type: 'input',
    list: [
      {
        name: 'account',
        text: label,
        type: type === 1 ? 'phone' : 'text',
        placeholder: requiredText,
        autoComplete: 'username',
        onChange: onAccountChange,
        rules: [required(requiredText), { pattern, message: invalidText }],
      },
      { name: 'companyName', text: '企业名称', placeholder: '企业名称展示', editable: false },
      {
        ...captchaField,
        text: '图片验证码',
        placeholder: '请输入图形验证码',
        rules: [...captchaField.rules, { pattern: /^.{4}$/, message: '请输入图形验证码' }],
      },
      {
        name: 'code',
        text: '短信验证码',
        type: 'number',
        placeholder: '请输入短信验证码',
        autoComplete: 'one-time-code',
        rules: [required('请输入短信验证码')],
        renderRightComponent: renderCodeButton,
      },
      {
        name: 'password',
        text: '设置密码',
        type: 'password',
        placeholder: '请输入密码',
        autoComplete: 'new-password',
        rules: [
          {
            validator: (password, { confirm_password }) =>
              password && confirm_password ? undefined : '请输入密码或确认密码',
          },
          { pattern: passwordRule, message: '密码为6~20位字母、数字、下划线的组合' },
        ],
      },
      {
        name: 'confirm_password',
        text: '确认密码',
        type: 'password',
        placeholder: '请输入确认密码',
        autoComplete: 'new-password',
        rules: [{ validator: (typed, { password }) => (typed === password ? undefined : '两次密码不一致') }],
      },
    ],
  },
];
