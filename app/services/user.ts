import { Base64 } from 'app/core/base64';
import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';

/** What the mall keeps with an account beside its names. Everything that is compared with a text arrives as one. */
export interface UserExtra {
  /** Where the account comes from: the maker's directory ("LDAP", "LDAPFWS"), the mall's operators or anywhere else. */
  source?: 'ADMIN' | 'LDAP' | 'LDAPFWS' | (string & {});
  username?: string;
  mobile?: string;
  avatarUrl?: string;
  /** The partner shop that the account owns. */
  o2oShopId?: Id;
  /** A partner shop that the account belongs to without owning it. */
  o2oShopIdRelation?: Id;
  /** "false" until the shop's owner has accepted the entry agreement. */
  isSign?: string;
  /** States of the merchant's data; 0 or missing means not given yet. */
  customerStatus?: string;
  checkStatus?: string;
  shopType?: string;
  walletAccountStatus?: string;
  isReportAppUser?: boolean | string;
  /** The shop that a promoter belongs to. */
  superiorShopName?: string;
  refererIdLdap?: string;
  /** An employee's full name. */
  cn?: string;
  /** "true" for an employee who has left. */
  quit?: string;
  showSignType?: number | string;
}

/** The shop or employee whose sign an account sees. */
export interface ShopSign {
  id?: Id;
  outerId?: string;
  name?: string;
  seller?: string;
  servicePhone?: string;
  address?: string;
  refererEmail?: string;
  refererCnName?: string;
  refererMobile?: string;
}

/** What customer service is told of an account. */
export interface QiyuInfo {
  user?: { name?: string; extra?: Pick<UserExtra, 'mobile' | 'source' | 'o2oShopId' | 'cn' | 'quit'> };
  shopSign?: ShopSign;
  /** 1 for a customer of an employee. */
  shopType?: number;
}

/** The logged-in account. */
export interface User {
  id: Id;
  name?: string;
  username?: string;
  /** The account promotes goods for a commission. */
  isRetailer?: boolean;
  extra?: UserExtra;
  /** The account's partner shop. */
  o2oShopInfo?: { outerId: string; address: string; servicePhone: string };
  /** The employee behind the account. */
  ldapSignage?: { cn: string; email: string };
  qiyuInfo?: QiyuInfo;
}

/** The sign of the employee behind an account. */
export interface LdapSignage {
  cn?: string;
  email?: string;
}

/** What a person says of themselves. */
export interface UserProfile {
  id: Id;
  username?: string;
  nickname?: string;
  realName?: string;
  name?: string;
  /** Empty when no number is bound. */
  mobile?: string;
  /** The number that a merchant registered with, proposed for binding. */
  o2oMobile?: string;
  email?: string;
  avatar?: string;
  /** "YYYY-MM-DD" */
  birthday?: string;
  /** 1 male, 2 female */
  gender?: number;
}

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

/** Purchases at employee-welfare prices. */
export interface NeigouStatus {
  /** How many are left. */
  quantity: number;
  employeeDiscountEnable: boolean;
}

/** The form in which passwords travel at a login: the Base64 of their UTF-8 bytes, backwards. */
const transformPassword = (password: string) => [...Base64.encode(password)].reverse().join('');

export const login = ({ password = '', ...form }: LoginForm) =>
  httpClient
    .post<LoginResult>(url`/api/user/login/v2`)
    .send({ ...form, password: transformPassword(password), ed: '1' })
    .body();

export const quickLogin = (form: LoginForm) =>
  httpClient.post<LoginResult>(url`/api/user/quick/login`).send(form).body();

/** True when the next login of this account must carry a picture captcha. */
export const getNeedCaptcha = (username: string) =>
  httpClient.get<boolean>(url`/api/quorvel/user/login/need-captcha`).query({ username }).body();

export const logout = (accessToken: string) =>
  httpClient.post<boolean>(url`/api/user/logout`).send({ accessToken }).body();

export const changePassword = (passwords: { oldPassword: string; newPassword: string }) =>
  httpClient.post<boolean>(url`/api/user/change_password`).send(passwords).body();

export const getUserLevel = () => httpClient.get<UserProfile>(url`/api/user/my-profile`).body();

export const getUserInfo = (userId: Id) => httpClient.get<User>(url`/api/quorvel/user/${userId}`).body();

export const updateProfile = (profile: UserProfile) =>
  httpClient.put(url`/api/quorvel/user/my-profile`).send(profile).body();

export const updateExtra = (change: { key: keyof UserExtra; value: string | number }) =>
  httpClient.post(url`/api/quorvel/user/extra`).query(change).body();

export const getLdapQiyu = () => httpClient.get<QiyuInfo>(url`/api/quorvel/user/current/qiyu`).body();

/** The group of customer service that knows an item. */
export const getQiyuGroup = (itemId: Id) =>
  httpClient.get<number>(url`/api/qiyu/item/group`).query({ itemId }).number();

/** True when the account may buy at employee-welfare prices. */
export const showLdapPurchase = () => httpClient.get<boolean>(url`/api/quorvel/user/ldapPurchase`).body();

export const getInitNeigouStatus = () =>
  httpClient.get<NeigouStatus>(url`/api/quorvel/employee/dicount/info`).body();

export const switchNeigouQualification = (enabled: boolean) =>
  httpClient.get(url`/api/quorvel/employee/dicount/switch`).query({ enabled }).body();

export const getLdapSignage = () => httpClient.get<LdapSignage>(url`/api/track/getLdapSignage`).body();
