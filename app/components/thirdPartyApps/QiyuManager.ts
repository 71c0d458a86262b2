import { simulateThirdPartyApp } from './simulateThirdPartyApp';

/** Who chats, as the service's staff see it. */
export interface ChatUserCard {
  userId: string;
  avatar: string;
  /** JSON text of the card's rows. */
  data: string;
}

/** What the user came from. */
export interface ChatSource {
  sourceTitle: string;
  sourceUrl: string;
}

export interface ChatWindow {
  sessionTitle: string;
  /** The group of staff that answers. */
  groupId?: number;
  source: Partial<ChatSource>;
  /** A card about the goods, sent by itself. */
  commodityInfo?: {
    commodityInfoUrl: string;
    commodityInfoTitle: string;
    commodityInfoDesc: string;
    pictureUrl: string;
    show: boolean;
    alwaysSend: boolean;
    note: string;
  };
}

export interface ChatTheme {
  sessionTipTextColor: string;
  sessionTipBackgroundColor: string;
  customMessageTextColor: string;
  customMessageHyperLinkColor: string;
  sessionBackgroundColor: string;
  showHeadImage: boolean;
  customerHeadImageUrl: string;
}

let openLink: ((url: string) => void) | undefined;

/** The service chat. Its maker's kit isn't part of this build: the local build shows what the chat would be given. */
export const QiyuManager = {
  setUserInfo(_: ChatUserCard) {},
  setCustomUIConfig(_: ChatTheme) {},
  /** Hears the links that are tapped in the chat, in place of whoever did so before. */
  onKfLinkClick(listener: (url: string) => void) {
    openLink = listener;
  },
  async openServiceWindow({ sessionTitle, source }: ChatWindow) {
    const { sourceTitle = '', sourceUrl = '' } = source;
    const link = await simulateThirdPartyApp(`${sessionTitle} ${sourceTitle}`, {
      ...(sourceUrl && { 点击链接: sourceUrl }),
      关闭: '',
      未安装: '',
    });
    if (link) openLink?.(link);
  },
  logout() {},
};
