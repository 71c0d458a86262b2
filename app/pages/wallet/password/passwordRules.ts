import { AntdFormValidator as is } from 'app/components/form/antd/AntdFormValidator';
import type { Rules } from 'app/components/form/rules';

/** Rules for a new payment password. */
export const getNewPasswordRules = (missingMessage: string) => [
  is.required(missingMessage),
  is.isPayPassword(),
];

/** Rules for the field in which the user repeats the password. */
export const getRepeatRules = <Name extends string>(name: Name, missingMessage: string) =>
  [
    is.required('请再次输入密码，以确保输入无误'),
    {
      validator: (repeated, { [name]: password }) => {
        if (!password) return missingMessage;
        return repeated === password ? undefined : '两次密码输入不一致';
      },
    },
  ] satisfies Rules<Record<Name, string>, string>;
