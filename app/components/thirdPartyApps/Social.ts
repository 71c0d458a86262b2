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
  /** The address of a small square picture. */
  image: string;
  url: string;
  /** The share board offers a poster too. */
  showPoster?: boolean;
}
export interface ShareResult {
  success: boolean;
  /** The poster was chosen, or the person knows already how it went. */
  message?: 'createPoster' | 'handled';
}

export interface LoginRequest {
  channel: Channel;
  /** The server's signed text that Alipay asks for. */
  sign?: string;
}
export interface ThirdPartyLoginResult {
  success: boolean;
  /** WeChat's code, or a JSON text: QQ's `openid` and `access_token`, Alipay's `auth_code`. */
  result?: string;
  errorMessage?: string;
}

export interface MiniProgram {
  appId: string;
  /** The page inside it. */
  path: string;
  /** "0" in production. */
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

/** The other apps on the phone: to share with, to pay with, to log in by. */
export const Social = {
  /** Android finds out by trying. */
  isInstall: async (channel: Channel) => isAndroid || Social.isAppInstall(channel),
  isAppInstall: (channel: Channel) =>
    simulateThirdPartyApp(`安装了${appNames[channel]}？`, { 成功: true, 未安装: false }),

  /** Opens the share board for a link. */
  share: (request: ShareRequest): Promise<ShareResult> =>
    isWeb
      ? shareLink(request)
      : simulateThirdPartyApp<ShareResult>(`分享“${request.title}”`, {
          ...(request.showPoster && { 生成海报: { success: true, message: 'createPoster' } }),
          ...simpleResults,
        }),

  /** A browser hands nothing but links to other apps. */
  canShareImages: !isWeb,
  canOpenMiniPrograms: !isWeb,

  /** Shares a picture straight with a WeChat friend ("1") or the friends circle ("2"). */
  shareImg: ({
    platformType,
  }: {
    platformType: '1' | '2';
    imgBase64: string;
  }): Promise<{ success: boolean }> =>
    simulateThirdPartyApp(platformType === '1' ? '分享图片给微信好友' : '分享图片到朋友圈', simpleResults),

  /** Opens the share board for the picture at an address. */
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
