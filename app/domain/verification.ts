/** Purpose of a verification code, as the server numbers them. */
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

/** Form values for requesting a verification code. Each purpose needs only some of them. */
export interface SmsInfo {
  mobile?: string;
  /** A mobile number or an email address. */
  account?: string;
  captcha?: string;
  /** "true": the user has agreed to take over the number from the account that it belongs to. */
  relieve?: 'true' | 'false';
  captcha_answer?: string;
  captcha_token?: string;
  scenario?: string;
  client_id?: string;
  phone_number?: string;
}

/** Response to a request for a verification code. */
export interface SmsSendResult {
  sendMsg?: boolean;
  success?: boolean;
  isExist?: boolean;
  isAvailable?: boolean;
  /** The account belongs to an employee. */
  isLDAP?: boolean;
  message?: string;
}

export interface TokenCaptcha {
  /** Data URL or URL of the image. */
  captcha_image: string;
  captcha_token: string;
}

/** Whether the server has sent the verification code. An empty response also means that it has. */
export const isCodeSent = (result?: SmsSendResult) => !result || !!result.sendMsg || !!result.success;
