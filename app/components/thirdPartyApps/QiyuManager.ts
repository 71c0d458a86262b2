import { simulateThirdPartyApp } from './simulateThirdPartyApp';

/** The user's data for customer service. */
export interface ChatUserCard {
  userId: string;
  avatar: string;
  /** JSON of the card's rows. */
  data: string;
}

/** The page that the user has opened the chat from. */
export interface ChatSource {
  sourceTitle: string;
  sourceUrl: string;
}

export interface ChatWindow {
  sessionTitle: string;
  /** The support group that answers. */
  groupId?: number;
  source: Partial<ChatSource>;
  /** A card about the item that the chat is about. The chat sends it automatically. */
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

/** The customer service chat. Its SDK isn't part of this project; local builds show a dialog instead. */
export const QiyuManager = {
  setUserInfo(_: ChatUserCard) {},
  setCustomUIConfig(_: ChatTheme) {},
  /** Sets the callback for links that the user taps in the chat. It replaces the previous one. */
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
