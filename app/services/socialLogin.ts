import { isWeb } from 'app/core/edition';
import { httpClient } from 'app/core/http/httpClient';
import { rawUrl, url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { LoginResult, QqInfo } from 'app/domain/login';

/** The app and the website use different endpoints of the account server. */
export const userCenterUrl = (path: string) => rawUrl(`/api/usercenter/${isWeb ? '' : 'mobile/'}${path}`);

/** Sets a cookie that the server needs for a login through a social app. Call it before opening that app. */
export const getCookieThird = () => httpClient.get(url`/usercenter/mobile/cookie`);

/**
 * Resolves to the user that a social account is linked to, or to no `userId` if it isn't linked. Marked as a write,
 * like every request with such a code, because a code can be used only once.
 */
export const valiToken = (code: string) =>
  httpClient.get<{ userId?: Id } | undefined>(userCenterUrl('token')).writes().query({ code }).body();

/** Logs in with username and password, and links the social account to this user. */
export const loginUserCenter = (user: { username: string; password: string }) =>
  httpClient.post<LoginResult>(userCenterUrl('login')).type('form').send(user).account();

export const qqLogin = ({ openid, access_token }: QqInfo) =>
  httpClient
    .get<LoginResult>(userCenterUrl('qq/userInfo'))
    .query({ openId: openid, accessToken: access_token })
    .account();

export const wechatLogin = (code: string) =>
  httpClient.get<LoginResult>(userCenterUrl('wechat/userInfo')).writes().query({ code }).account();

export const alipayLogin = (authCode: string) =>
  httpClient.get<LoginResult>(userCenterUrl('alipay/userInfo')).writes().query({ authCode }).account();

/** The signed string that Alipay's SDK needs to start a login. */
export const alipayAuthInfo = () => httpClient.get(url`/usercenter/mobile/alipay/authInfo`).text();
