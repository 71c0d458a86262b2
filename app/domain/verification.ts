/** What a verification code is for. */
export const codePurpose = {
  passwordReset: 1,
  registration: 2,
  mobileChange: 3,
  socialRegistration: 4,
  cardCodes: 5,
  companyRegistration: 6,
  mobileBinding: 7,
  quickLogin: 9,
  merchantCheck: 11,
} as const;

export type CodePurpose = (typeof codePurpose)[keyof typeof codePurpose];

/** What the form around a code button knows; each purpose reads its own fields. */
export interface SmsInfo {
  mobile?: string;
  /** A mobile number or an e-mail address. */
  account?: string;
  captcha?: string;
  /** "true" takes the number from the account that it is bound to. */
  relieve?: 'true' | 'false';
  captcha_answer?: string;
  captcha_token?: string;
  scenario?: string;
  client_id?: string;
  phone_number?: string;
}

/** The answer to a request for a code. */
export interface SmsSendResult {
  sendMsg?: boolean;
  success?: boolean;
  isExist?: boolean;
  isAvailable?: boolean;
  /** The account is an employee's of the maker's directory. */
  isLDAP?: boolean;
  message?: string;
}

export interface TokenCaptcha {
  /** An image source. */
  captcha_image: string;
  captcha_token: string;
}

/** An empty answer means that the code is on its way. */
export const isCodeSent = (answer?: SmsSendResult) => !answer || !!answer.sendMsg || !!answer.success;
