import { mobileRule } from 'app/core/regexRules';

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
export type AccountNameType = 1 | 2;

export interface CompanyRegistration extends NewPassword {
  account: string;
  type: AccountNameType;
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

export const getAccountNameType = (account: string): AccountNameType => (mobileRule.test(account) ? 1 : 2);

export interface MobileForm {
  mobile: string;
  captcha: string;
  code: string;
}
