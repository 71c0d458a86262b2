import { showHotlineNumber } from 'app/components/links/callPhone';
import { openPageLink } from 'app/components/links/openPageLink';
import { QiyuManager } from 'app/components/thirdPartyApps/QiyuManager';
import { isWeb } from 'app/core/edition';
import { checkUserIsLogin } from 'app/core/http/loginStatus';
import type { Navigation } from 'app/core/navigation/navigation';
import { wait } from 'app/core/wait';
import type { User } from 'app/domain/person';
import { getLdapQiyu, getQiyuGroup, getUserInfo } from 'app/services/user';
import { type ChatContext, createChatWindow } from './createChatWindow';
import { createUserCard } from './createUserCard';

/** The chat needs a moment to take in who chats. */
const LOGIN_MS = 500;

let isLoggedIn = false;

/** Tells the chat who the user is; to be called whenever the account was loaded. */
export function login(account: User) {
  const card = createUserCard(account);
  QiyuManager.setUserInfo(card);
  QiyuManager.setCustomUIConfig({
    sessionTipTextColor: '#ffffff',
    sessionTipBackgroundColor: '#00aaa6',
    customMessageTextColor: '#000000',
    customMessageHyperLinkColor: '#ffffff',
    sessionBackgroundColor: '#eeeeee',
    showHeadImage: true,
    customerHeadImageUrl: card.avatar,
  });
  isLoggedIn = true;
}

export function logout() {
  QiyuManager.logout();
  isLoggedIn = false;
}

async function fetchAccountAndLogIn() {
  const { body: user } = await checkUserIsLogin();
  const [account, qiyuInfo] = await Promise.all([getUserInfo(user.id), getLdapQiyu()]);
  login({ ...account, qiyuInfo });
  await wait(LOGIN_MS);
}

/**
 * Opens the customer-service chat about what the user looks at, unless they have moved on before it is ready. Links in the
 * chat open screens of the app.
 */
export async function openChat(context: ChatContext, navigation: Navigation, getIsFocused: () => boolean) {
  if (isWeb) return showHotlineNumber();
  if (!isLoggedIn) await fetchAccountAndLogIn();
  const itemId = context.item?.item.id;
  // Without its group the chat still finds somebody who answers.
  const groupId = itemId ? await getQiyuGroup(itemId).catch(() => undefined) : undefined;
  if (!getIsFocused()) return;
  QiyuManager.onKfLinkClick((url) => void openPageLink(url, navigation));
  // The chat is open until the user leaves it; nobody waits for that.
  void QiyuManager.openServiceWindow(createChatWindow(context, groupId));
}
