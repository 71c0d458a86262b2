import { isAndroid, isWeb } from 'app/core/edition';
import { type PaymentAppResult, type PaymentOrder, payInApp } from './payInApp';
import { shareLink } from './shareLink';
import { simulateThirdPartyApp } from './simulateThirdPartyApp';

export const Channel = { QQ: 1, Wechat: 2, Ali: 3, Weibo: 4 } as const;
export type Channel = (typeof Channel)[keyof typeof Channel];

export interface ShareRequest {
  title: string;
  /** The line below the title. */
  content: string;
  /** URL of a small square image. */
  image: string;
  url: string;
  /** Lets the user create a poster instead of sharing the link. */
  showPoster?: boolean;
}
export interface ShareResult {
  success: boolean;
  /**
   * `createPoster`: the user wants to create a poster. `handled`: the user has already seen the result, so show no
   * message.
   */
  message?: 'createPoster' | 'handled';
}

export interface LoginRequest {
  channel: Channel;
  /** The string that Alipay requires, signed by the server. */
  sign?: string;
}
export interface ThirdPartyLoginResult {
  success: boolean;
  /** WeChat's code, or JSON with QQ's `openid` and `access_token` or Alipay's `auth_code`. */
  result?: string;
  errorMessage?: string;
}

export interface MiniProgram {
  appId: string;
  /** The page of the mini program. */
  path: string;
  /** "0" for the released version. */
  miniProgramType: '0' | '1';
}

const appNames = { 1: 'QQ', 2: '微信', 3: '支付宝', 4: '微博' } as const;
const payNames = { '1': '支付宝支付', '2': '微信支付', '3': '云闪付' } as const;
const notInstalled = { '1': 'alipay.not.install', '2': 'wechat.not.install', '3': undefined } as const;

const simpleResults = {
  成功: { success: true },
  失败: { success: false },
  取消: { success: false },
  未安装: { success: false },
};

const loginResults: Record<Channel, string> = {
  1: JSON.stringify({ openid: 'local-qq', access_token: 'local-qq' }),
  2: 'local-wechat',
  3: JSON.stringify({ auth_code: 'local-alipay' }),
  4: '',
};

/**
 * Other apps, for sharing, paying and logging in. Their SDKs aren't part of this project; local builds simulate them.
 */
export const Social = {
  /**
   * Resolves to whether the app is installed. On Android always true, because this is unknown until the app is opened.
   */
  isInstall: async (channel: Channel) => isAndroid || Social.isAppInstall(channel),
  isAppInstall: (channel: Channel) =>
    simulateThirdPartyApp(`安装了${appNames[channel]}？`, { 成功: true, 未安装: false }),

  /** Lets the user choose an app, and shares a link with it. */
  share: (request: ShareRequest): Promise<ShareResult> =>
    isWeb
      ? shareLink(request)
      : simulateThirdPartyApp<ShareResult>(`分享“${request.title}”`, {
          ...(request.showPoster && { 生成海报: { success: true, message: 'createPoster' } }),
          ...simpleResults,
        }),

  /** False in browsers, which can only pass links to other apps. */
  canShareImages: !isWeb,
  canOpenMiniPrograms: !isWeb,

  /** Shares an image with a WeChat friend ("1") or on WeChat Moments ("2"). */
  shareImg: ({
    platformType,
  }: {
    platformType: '1' | '2';
    imgBase64: string;
  }): Promise<{ success: boolean }> =>
    simulateThirdPartyApp(platformType === '1' ? '分享图片给微信好友' : '分享图片到朋友圈', simpleResults),

  /** Lets the user choose an app, and shares the image with this URL. */
  shareImgWithBoard: (_: { imgUrl: string }): Promise<{ success: boolean }> =>
    simulateThirdPartyApp('分享图片', simpleResults),

  pay: ({ channel, ...order }: { channel: '1' | '2' | '3' } & PaymentOrder): Promise<PaymentAppResult> =>
    payInApp(payNames[channel], order, notInstalled[channel]),

  login: ({ channel }: LoginRequest): Promise<ThirdPartyLoginResult> =>
    simulateThirdPartyApp<ThirdPartyLoginResult>(`${appNames[channel]}登录`, {
      成功: { success: true, result: loginResults[channel] },
      失败: { success: false, errorMessage: '授权失败' },
      取消: { success: false, errorMessage: '授权已取消' },
      未安装: { success: false, errorMessage: `您尚未安装${appNames[channel]}` },
    }),

  launchMiniProgram: (_: MiniProgram): Promise<unknown> =>
    simulateThirdPartyApp('打开微信小程序', simpleResults),

  shareToMiniProgram: (
    request: MiniProgram & Pick<ShareRequest, 'title' | 'content' | 'image'>,
  ): Promise<ShareResult> => simulateThirdPartyApp(`分享小程序“${request.title}”`, simpleResults),
};
