import type { Id } from 'app/core/id';

export interface LoginResult {
  userId?: Id;
  id?: Id;
  accessToken?: string;
  redirect?: string;
  extra?: { source?: string; activityUrl?: string; accessToken?: string };
}

/** What the login form sends. */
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

/** The server's word for an employee who has left and has to set a new password. */
export const RESIGNED_MESSAGE = '用户已离职';
