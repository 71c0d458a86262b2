import { emailRule, mobileRule } from 'app/core/regexRules';
import type { AccountNameType } from 'app/domain/registration';

/** A kind of company account, which is identified by a mobile number or by an email address. */
export interface CompanyAccountType {
  title: string;
  type: AccountNameType;
  label: string;
  pattern: RegExp;
  /** Error messages for an empty and for an invalid input. */
  requiredText: string;
  invalidText: string;
  /** How long to wait after the last keystroke before looking up the company. */
  debounceMs: number;
  /** Whether users can register only if the server knows the company of the account. */
  needsCompany: boolean;
}

export const mobileAccountType: CompanyAccountType = {
  title: '企业手机号注册',
  type: 1,
  label: '手机号',
  pattern: mobileRule,
  requiredText: '请输入手机号',
  invalidText: '请输入正确的手机号',
  debounceMs: 0,
  needsCompany: false,
};

export const emailAccountType: CompanyAccountType = {
  title: '企业邮箱注册',
  type: 2,
  label: '企业邮箱',
  pattern: emailRule,
  requiredText: '请输入企业邮箱',
  invalidText: '请输入正确的企业邮箱',
  debounceMs: 2000,
  needsCompany: true,
};
