import { logout as logoutOfChat } from 'app/components/chat/openChat';
import { clearCookies } from 'app/core/device/cookies';
import { askLoginStatus, resetLoginStatus } from 'app/core/http/loginStatus';
import { type Id, sameId } from 'app/core/id';
import { navigateTo } from 'app/core/navigation/actions';
import { changeAccount } from 'app/core/store/account';
import { call, put, select } from 'app/core/store/effects';
import type { EffectRun } from 'app/core/store/model';

/** The store comes first: from then on no late answer writes anything of the person down again. */
function* forgetPerson(): EffectRun {
  yield* changeAccount();
  logoutOfChat();
  yield* call(resetLoginStatus);
}

/**
 * To be run before an account's id is stored: when another account was known here, nothing of it stays. Answers
 * whether that was so.
 */
export function* enterAccount(id: Id): EffectRun<boolean> {
  const former = yield* select(({ user }) => user.userId);
  if (former === '' || sameId(former, id)) return false;
  yield* forgetPerson();
  return true;
}

/** The server knows us as a new guest afterwards, with a token of its own. The login has ended already. */
const becomeGuest = () =>
  clearCookies()
    .then(() => askLoginStatus('checkUserIsLogin', ''))
    .catch(console.error);

/** Leaves nothing of the account: not on a screen, not in the store, not on the device. */
export function* leaveAccount(): EffectRun {
  // Applied at once: the pause between two changes of screen is for taps.
  yield* put({ type: 'router/apply', payload: navigateTo('Home') });
  yield* forgetPerson();
  yield* call(becomeGuest);
}
