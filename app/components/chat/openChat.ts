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

/** How long the chat needs to process the user's data before it can be opened. */
const LOGIN_MS = 500;

let isLoggedIn = false;

/** Tells the chat who the user is. Call this whenever the account has loaded. */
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
 * Opens the customer service chat about what the user is looking at, unless they have left the screen before it is
 * ready. Links in the chat open screens of the app.
 */
export async function openChat(context: ChatContext, navigation: Navigation, getIsFocused: () => boolean) {
  if (isWeb) return showHotlineNumber();
  if (!isLoggedIn) await fetchAccountAndLogIn();
  const itemId = context.item?.item.id;
  // If the item's support group can't be loaded, any available agent answers.
  const groupId = itemId ? await getQiyuGroup(itemId).catch(() => undefined) : undefined;
  if (!getIsFocused()) return;
  QiyuManager.onKfLinkClick((url) => void openPageLink(url, navigation));
  // Don't wait for this promise: it only resolves when the user closes the chat.
  void QiyuManager.openServiceWindow(createChatWindow(context, groupId));
}
