import { isWeb } from 'app/core/edition';
import { httpClient } from 'app/core/http/httpClient';
import { rawUrl, url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { LoginResult, QqInfo } from 'app/domain/login';

/** The account centre has a branch for the app. */
export const userCenterUrl = (path: string) => rawUrl(`/api/usercenter/${isWeb ? '' : 'mobile/'}${path}`);

/** The social apps' own logins start when this has answered. */
export const getCookieThird = () => httpClient.get(url`/usercenter/mobile/cookie`);

/** Without a `userId` the social account has no account of the mall. The code counts once, as those below do. */
export const valiToken = (code: string) =>
  httpClient.get<{ userId?: Id } | undefined>(userCenterUrl('token')).writes().query({ code }).body();

/** Links a social account to the account of the mall that this login belongs to. */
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

/** The signed text that Alipay's own login needs. */
export const alipayAuthInfo = () => httpClient.get(url`/usercenter/mobile/alipay/authInfo`).text();
