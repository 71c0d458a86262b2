import { logout as logoutOfChat } from 'app/components/chat/openChat';
import { clearCookies } from 'app/core/device/cookies';
import { askLoginStatus, resetLoginStatus } from 'app/core/http/loginStatus';
import { type Id, sameId } from 'app/core/id';
import { navigateTo } from 'app/core/navigation/actions';
import { changeAccount } from 'app/core/store/account';
import { call, put, select } from 'app/core/store/effects';
import type { EffectRun } from 'app/core/store/model';

/**
 * The end of a login, whichever way it came: nothing of the person stays, in the store, on a screen or on the device.
 * All that is seen changes at once, before anything is waited for. The partner's shop goes first: what the tabs then
 * ask for anew is the mall's own.
 */
function* endLogin(): EffectRun {
  const { shopIdToken } = yield* select(({ system }) => system);
  if (shopIdToken) yield* put({ type: 'system/saveShopIdToken', payload: null });
  yield* changeAccount();
  yield* put({ type: 'router/closeScreens' });
  logoutOfChat();
  yield* call(resetLoginStatus);
}

/**
 * To be run before an account's id is stored: when another account was known here, its login ends. Answers whether that
 * was so.
 */
export function* enterAccount(id: Id): EffectRun<boolean> {
  const former = yield* select(({ user }) => user.userId);
  if (former === '' || sameId(former, id)) return false;
  yield* endLogin();
  return true;
}

/** The server knows us as a new guest afterwards, with a token of its own. */
const becomeGuest = () =>
  clearCookies()
    .then(() => askLoginStatus('checkUserIsLogin', ''))
    .catch(console.error);

/** Ends the login for a guest, who goes on at the home page and waits for nothing more. */
export function* leaveAccount(): EffectRun {
  // Applied at once: the pause between two changes of screen is for taps.
  yield* put({ type: 'router/apply', payload: navigateTo('Home') });
  yield* endLogin();
  void becomeGuest();
}
