import { Base64 } from 'app/core/base64';
import { httpClient } from 'app/core/http/httpClient';
import { rawUrl, url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import { withHttps } from 'app/core/imageUrl';
import type { LoginForm, LoginResult } from 'app/domain/login';
import type { LdapSignage, NeigouStatus, QiyuInfo, User, UserExtra, UserProfile } from 'app/domain/person';

/** Encodes a password as the login endpoint expects it: Base64, reversed. This is no encryption. */
const transformPassword = (password: string) => [...Base64.encode(password)].reverse().join('');

export const login = ({ password = '', ...form }: LoginForm) =>
  httpClient
    .post<LoginResult>(url`/api/user/login/v2`)
    .send({ ...form, password: transformPassword(password), ed: '1' })
    .account();

export const quickLogin = (form: LoginForm) =>
  httpClient.post<LoginResult>(url`/api/user/quick/login`).send(form).account();

/** Resolves to whether the next login with this username needs a captcha. */
export const getNeedCaptcha = (username: string) =>
  httpClient.get(url`/api/quorvel/user/login/need-captcha`).query({ username }).succeeded();

export const logout = (accessToken: string) =>
  httpClient.post(url`/api/user/logout`).send({ accessToken }).succeeded();

export const changePassword = (passwords: { oldPassword: string; newPassword: string }) =>
  httpClient.post(url`/api/user/change_password`).send(passwords).succeeded();

/** Loads the user's own profile. */
export const getUserLevel = () => httpClient.get<UserProfile>(url`/api/user/my-profile`).account();

export const getUserInfo = (userId: Id) => httpClient.get<User>(url`/api/quorvel/user/${userId}`).account();

export const updateProfile = (profile: Partial<UserProfile>) =>
  httpClient.put(url`/api/quorvel/user/my-profile`).send(profile).succeeded();

export const updateExtra = (change: { key: keyof UserExtra; value: string | number }) =>
  httpClient.post(url`/api/quorvel/user/extra`).query(change).succeeded();

/** Account data for the customer service chat. */
export const getLdapQiyu = () => httpClient.get<QiyuInfo>(url`/api/quorvel/user/current/qiyu`).body();

/** ID of the customer service group that is responsible for an item. */
export const getQiyuGroup = (itemId: Id) =>
  httpClient.get<number>(url`/api/qiyu/item/group`).query({ itemId }).number();

/** Resolves to whether the user can buy at employee prices. */
export const showLdapPurchase = () => httpClient.get(url`/api/quorvel/user/ldapPurchase`).succeeded();

/** Settings for discounted purchases of employees. */
export const getInitNeigouStatus = () =>
  httpClient.get<NeigouStatus>(url`/api/quorvel/employee/dicount/info`).body();

/** Turns discounted purchases for employees on or off. */
export const switchNeigouQualification = (enabled: boolean) =>
  httpClient.get(url`/api/quorvel/employee/dicount/switch`).writes().query({ enabled }).succeeded();

/** Name and email of the user, if they are an employee. */
export const getLdapSignage = () => httpClient.get<LdapSignage>(url`/api/track/getLdapSignage`).body();

/** Confirms a login on the website. `loginUrl` is the URL in the QR code that the computer shows. */
export const confirmPcLogin = (loginUrl: string) =>
  httpClient
    .get(rawUrl(withHttps(loginUrl)))
    .writes()
    .succeeded();
