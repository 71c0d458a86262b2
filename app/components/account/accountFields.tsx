import { CaptchaImageContainer } from 'app/components/form/CaptchaImageContainer';
import type { InputField } from 'app/components/form/FormHoc/fields';
import { required } from 'app/components/form/rules';
import { mobileRule } from 'app/core/regexRules';
import { accountFormStyles } from './accountFormStyles';

export const mobileField = {
  name: 'mobile',
  text: '手机号',
  type: 'phone',
  autoComplete: 'tel',
  rules: [required('请输入手机号'), { pattern: mobileRule, message: '请输入正确的手机号' }],
} satisfies InputField<{ mobile: string }>;

export const captchaField = {
  name: 'captcha',
  text: '图形验证码',
  rules: [required('请输入图形验证码')],
  renderRightComponent: () => <CaptchaImageContainer style={accountFormStyles.captcha} />,
} satisfies InputField<{ captcha: string }>;
