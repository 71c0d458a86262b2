import { FormHoc } from 'app/components/form/FormHoc/FormHoc';
import type { FormList } from 'app/components/form/FormHoc/fields';
import type { FormState } from 'app/components/form/FormState';
import { required } from 'app/components/form/rules';
import { passwordRule } from 'app/core/regexRules';

export interface PasswordValues {
  password: string;
  confirm_password: string;
}

const formList: FormList<PasswordValues> = [
  {
    type: 'input',
    list: [
      {
        name: 'password',
        text: '设置密码',
        type: 'password',
        autoComplete: 'new-password',
        rules: [
          required('请输入密码'),
          { pattern: passwordRule, message: '密码为6~20位字母、数字、下划线的组合' },
        ],
      },
      {
        name: 'confirm_password',
        text: '确认密码',
        type: 'password',
        autoComplete: 'new-password',
        rules: [
          required('请输入确认密码'),
          {
            validator: (typed, { password }) =>
              typed && typed !== password ? '两次输入的密码不一致' : undefined,
          },
        ],
      },
    ],
  },
];

export const PasswordStep = ({ form }: { form: FormState<PasswordValues> }) => (
  <FormHoc form={form} formList={formList} />
);
