import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { LoginResult } from 'app/domain/login';
import type { Promotion } from 'app/domain/promotion';
import {
  type AccountNameType,
  type BindRegistration,
  type CompanyInfo,
  type CompanyRegistration,
  getAccountNameType,
  type MobileForm,
  type PasswordReset,
  type PersonalRegistration,
} from 'app/domain/registration';
import { userCenterUrl } from './socialLogin';

export const register = (registration: PersonalRegistration) =>
  httpClient.post(url`/api/quorvel/user/register-by-mobile`).send(registration).succeeded();

/** Registers a user who has logged in through a social app, and links both accounts. */
export const registerWithBind = (registration: BindRegistration) => {
  const data = Object.entries({ ...registration, email: '', userName: '' });
  return httpClient
    .post<LoginResult>(userCenterUrl('login-by-phone'))
    .type('form')
    .send({ ...Object.fromEntries(data.map(([field, value]) => [`data[${field}]`, value])), target: '' })
    .account();
};

export const registerSendCoupons = () =>
  httpClient.get<Promotion[]>(url`/api/quorvel/coupon/sendment/find-register-coupons`).list();

/** Sets a new password for a user who has forgotten the old one. */
export const forgotPwd = ({ account, ...passwords }: PasswordReset) => {
  const isMobile = getAccountNameType(account) === 1;
  return httpClient
    .post(
      isMobile
        ? url`/api/quorvel/user/reset-password-by-mobile`
        : url`/api/quorvel/user/reset-password-by-email`,
    )
    .type('form')
    .send({ ...passwords, [isMobile ? 'mobile' : 'email']: account })
    .succeeded();
};

/** Adds a mobile number to an account that has none. */
export const oldBindPhone = (form: MobileForm) =>
  httpClient.post(url`/api/quorvel/user/bind-mobile`).type('form').send(form).succeeded();

/** Changes the mobile number of an account. */
export const postMobileCode = (form: MobileForm) =>
  httpClient.post(url`/api/quorvel/user/change-mobile`).send(form).succeeded();

/** Sends a verification code for registering a company account. */
export const companySmsSend = (query: { account: string; type: AccountNameType; captcha?: string }) =>
  httpClient.post(url`/api/quorvel/user/company/regist-send-captcha`).query(query).succeeded();

/** Registers a company account. */
export const companySmsSubmit = (registration: CompanyRegistration) =>
  httpClient
    .post<{ activityUrl?: string } | undefined>(url`/api/quorvel/user/company/register`)
    .query(registration)
    .body();

/** Name of the company that an account belongs to. */
export const companyRelation = (query: { account: string; type: AccountNameType }) =>
  httpClient.post<CompanyInfo | undefined>(url`/api/quorvel/user/company/relation`).query(query).body();
