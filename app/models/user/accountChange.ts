import { logout as logoutOfChat } from 'app/components/chat/openChat';
import { clearCookies } from 'app/core/device/cookies';
import { askLoginStatus, resetLoginStatus } from 'app/core/http/loginStatus';
import { type Id, sameId } from 'app/core/id';
import { goBack } from 'app/core/navigation/actions';
import { changeAccount } from 'app/core/store/account';
import { call, put, select } from 'app/core/store/effects';
import type { EffectRun } from 'app/core/store/model';

/**
 * To be run before an account's id is stored: when another account was known here, nothing of it stays. Answers
 * whether that was so.
 */
export function* enterAccount(id: Id): EffectRun<boolean> {
  const former = yield* select(({ user }) => user.userId);
  if (former === '' || sameId(former, id)) return false;
  yield* call(resetLoginStatus);
  logoutOfChat();
  yield* changeAccount();
  return true;
}

async function forgetOnDevice() {
  await Promise.allSettled([resetLoginStatus(), clearCookies()]);
  // The server knows us as a new guest now, with a token of its own.
  await askLoginStatus('checkUserIsLogin', '').catch(() => {});
}

/** Leaves nothing of the account: neither on the device, nor in the store, nor on a screen above the tabs. */
export function* leaveAccount(): EffectRun {
  yield* call(forgetOnDevice);
  logoutOfChat();
  const { routes } = yield* select(({ router }) => router);
  const above = routes.find(({ routeName }) => routeName !== 'HomeNavigator');
  // Applied at once: the pause between two changes of screen is for taps.
  if (above) yield* put({ type: 'router/apply', payload: goBack(above.key) });
  yield* changeAccount();
}
