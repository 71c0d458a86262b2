import { Base64 } from 'app/core/base64';
import { httpClient } from 'app/core/http/httpClient';
import { rawUrl, url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import { withHttps } from 'app/core/imageUrl';
import type { LoginForm, LoginResult } from 'app/domain/login';
import type { LdapSignage, NeigouStatus, QiyuInfo, User, UserExtra, UserProfile } from 'app/domain/person';

/** The form in which passwords travel at a login: the Base64 of their UTF-8 bytes, backwards. */
const transformPassword = (password: string) => [...Base64.encode(password)].reverse().join('');

export const login = ({ password = '', ...form }: LoginForm) =>
  httpClient
    .post<LoginResult>(url`/api/user/login/v2`)
    .send({ ...form, password: transformPassword(password), ed: '1' })
    .account();

export const quickLogin = (form: LoginForm) =>
  httpClient.post<LoginResult>(url`/api/user/quick/login`).send(form).account();

/** True when the next login of this account must carry a picture captcha. */
export const getNeedCaptcha = (username: string) =>
  httpClient.get(url`/api/quorvel/user/login/need-captcha`).query({ username }).succeeded();

export const logout = (accessToken: string) =>
  httpClient.post(url`/api/user/logout`).send({ accessToken }).succeeded();

export const changePassword = (passwords: { oldPassword: string; newPassword: string }) =>
  httpClient.post(url`/api/user/change_password`).send(passwords).succeeded();

export const getUserLevel = () => httpClient.get<UserProfile>(url`/api/user/my-profile`).account();

export const getUserInfo = (userId: Id) => httpClient.get<User>(url`/api/quorvel/user/${userId}`).account();

export const updateProfile = (profile: Partial<UserProfile>) =>
  httpClient.put(url`/api/quorvel/user/my-profile`).send(profile).succeeded();

export const updateExtra = (change: { key: keyof UserExtra; value: string | number }) =>
  httpClient.post(url`/api/quorvel/user/extra`).query(change).succeeded();

export const getLdapQiyu = () => httpClient.get<QiyuInfo>(url`/api/quorvel/user/current/qiyu`).body();

/** The group of customer service that knows an item. */
export const getQiyuGroup = (itemId: Id) =>
  httpClient.get<number>(url`/api/qiyu/item/group`).query({ itemId }).number();

/** True when the account may buy at employee-welfare prices. */
export const showLdapPurchase = () => httpClient.get(url`/api/quorvel/user/ldapPurchase`).succeeded();

export const getInitNeigouStatus = () =>
  httpClient.get<NeigouStatus>(url`/api/quorvel/employee/dicount/info`).body();

export const switchNeigouQualification = (enabled: boolean) =>
  httpClient.get(url`/api/quorvel/employee/dicount/switch`).writes().query({ enabled }).succeeded();

export const getLdapSignage = () => httpClient.get<LdapSignage>(url`/api/track/getLdapSignage`).body();

/** Logs the person in at the computer that shows this address as a code. */
export const confirmPcLogin = (address: string) =>
  httpClient
    .get(rawUrl(withHttps(address)))
    .writes()
    .succeeded();
