import type { Id } from 'app/core/id';

export interface LoginResult {
  userId?: Id;
  id?: Id;
  accessToken?: string;
  redirect?: string;
  extra?: { source?: string; activityUrl?: string; accessToken?: string };
}

/** Values of the login form. */
export interface LoginForm {
  loginBy?: string;
  password?: string;
  mobile?: string;
  code?: string;
  captcha?: string;
  isCompany: boolean;
}

export interface QqInfo {
  openid: string;
  access_token: string;
}

/** The error message for an employee who has left the company and must set a new password before logging in. */
export const RESIGNED_MESSAGE = '用户已离职';
