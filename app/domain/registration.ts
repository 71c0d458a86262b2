import { mobileRule } from 'app/core/rules';

interface NewPassword {
  captcha: string;
  code: string;
  password: string;
  confirm_password: string;
}

export interface PersonalRegistration extends NewPassword {
  mobile: string;
}

/** 1: mobile number, 2: email address */
export type AccountType = 1 | 2;

export interface CompanyRegistration extends NewPassword {
  account: string;
  type: AccountType;
}

export interface PasswordReset extends NewPassword {
  /** A mobile number or an email address. */
  account: string;
}

export interface BindRegistration {
  phone_number: string;
  password: string;
  client_id: string;
  verification_code: string;
}

export interface CompanyInfo {
  /** Empty or "Error" if the account doesn't belong to a company. */
  name: string;
  /** The account in the request. */
  account?: string;
}

export const accountType = (account: string): AccountType => (mobileRule.test(account) ? 1 : 2);

export interface MobileForm {
  mobile: string;
  captcha: string;
  code: string;
}
