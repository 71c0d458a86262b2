import { emailRule, mobileRule } from 'app/core/rules';
import type { AccountType } from 'app/domain/registration';

/** How a company's account is named. */
export interface CompanyAccountType {
  title: string;
  type: AccountType;
  label: string;
  pattern: RegExp;
  /** What the form says while nothing or something wrong is typed. */
  requiredText: string;
  invalidText: string;
  /** How long the typing rests before the company is looked up. */
  debounceMs: number;
  /** Only accounts of a known company may register. */
  needsCompany: boolean;
}

export const byMobile: CompanyAccountType = {
  title: '企业手机号注册',
  type: 1,
  label: '手机号',
  pattern: mobileRule,
  requiredText: '请输入手机号',
  invalidText: '请输入正确的手机号',
  debounceMs: 0,
  needsCompany: false,
};

export const byEmail: CompanyAccountType = {
  title: '企业邮箱注册',
  type: 2,
  label: '企业邮箱',
  pattern: emailRule,
  requiredText: '请输入企业邮箱',
  invalidText: '请输入正确的企业邮箱',
  debounceMs: 2000,
  needsCompany: true,
};
