import { logout as logoutOfChat } from 'app/components/chat/openChat';
import { pickedImageCache } from 'app/core/device/pickedImageCache';
import { saveAccessToken, setCurrentUser } from 'app/core/http/loginStatus';
import { type Id, sameId } from 'app/core/id';
import { setParams } from 'app/core/navigation/actions';
import { getCurrentScreen } from 'app/core/navigation/state';
import { clearPersonalStore, getStore, peekStore, setStore } from 'app/core/storage/deviceStore';
import { changeAccount } from 'app/core/store/account';
import { call, put, select } from 'app/core/store/effects';
import type { SagaGenerator } from 'app/core/store/model';
import { switchShop } from '../system/currentShop';
import type { AuthStatus } from './state';

/** The one place that says who is here: the session and the state always agree. */
function* setIdentity(authStatus: AuthStatus, id: Id = ''): SagaGenerator {
  setCurrentUser(authStatus === 'unknown' ? undefined : id);
  yield* put({ type: 'user/setIdentity', payload: { visitor: authStatus, id } });
  yield* put({ type: 'cart/getCartCount' });
  yield* put({ type: 'user/getUnReadMsgNum' });
}

/**
 * The end of a login, whichever way it came: nothing of the person stays, in the store, on a screen or on the device.
 * All that is seen changes at once, before anything is waited for. The partner's shop goes first: what the tabs then
 * ask for anew is the mall's own.
 */
export function* endSession(): SagaGenerator {
  // Begun before the tabs ask for anything: what is stored already counts as gone.
  const cleared = clearPersonalStore();
  pickedImageCache.forgetAll();
  const { shopIdToken } = yield* select(({ system }) => system);
  if (shopIdToken) yield* switchShop(null);
  yield* changeAccount();
  yield* setIdentity('guest');
  yield* put({ type: 'router/closeScreens' });
  const { router } = yield* select((state) => state);
  // The tab that is seen gets its first data anew.
  if (router.isTabNav) yield* put(setParams(getCurrentScreen(router).key, {}));
  logoutOfChat();
  yield* call(() => cleared);
}

/** To be run before anything of a new login is stored: when the records here are another person's, their login ends. */
export function* endOtherSession(id: Id): SagaGenerator {
  const { ownerId } = yield* select(({ user }) => user);
  if (ownerId !== '' && !sameId(ownerId, id)) yield* endSession();
}

/** What the device keeps outlives the app. It remembers whose it is. */
async function assignDevice(id: Id, accessToken?: string) {
  const owner = await getStore<{ id: Id }>('baseUser');
  if (owner && !sameId(owner.id, id)) await clearPersonalStore();
  await setStore('baseUser', { id });
  await saveAccessToken(accessToken);
}

/**
 * A guest keeps what is their own, but finds nothing of whoever was logged in before the app's last end, nor stands in
 * their shop. A key that the device couldn't read has been refused by nobody: it brings the login back once it can.
 */
function* clearPreviousAccount(): SagaGenerator {
  const owner = yield* call(() => getStore('baseUser'));
  if (!owner || peekStore('accessToken') === undefined) return;
  yield* call(clearPersonalStore);
  const { shopIdToken } = yield* select(({ system }) => system);
  if (shopIdToken) yield* put({ type: 'system/saveShopIdToken', payload: null });
}

/** Somebody is logged in at the server. Answers whether the app knew that already. */
export function* switchToAccount(
  authStatus: 'binding' | 'member',
  id: Id,
  accessToken?: string,
): SagaGenerator<boolean> {
  yield* endOtherSession(id);
  const { user } = yield* select((state) => state);
  const isKnown = user.authStatus === authStatus && sameId(user.ownerId, id);
  if (!isKnown) yield* setIdentity(authStatus, id);
  yield* call(assignDevice, id, accessToken);
  return isKnown;
}

/** Somebody is logged in at the server, and it has yet to say who. */
export function* switchToUnknownAccount(): SagaGenerator {
  yield* endOtherSession('');
  yield* setIdentity('unknown');
}

/**
 * The server knows nobody. Of a login that has run out the screens above the tabs stay, for the login form comes over
 * them and leads back.
 */
export function* handleGuestStatus(): SagaGenerator {
  const { user, router } = yield* select((state) => state);
  if (user.ownerId === '') {
    if (user.authStatus !== 'guest') yield* setIdentity('guest');
    return yield* clearPreviousAccount();
  }
  if (user.authStatus === 'guest') return;
  yield* router.isTabNav ? endSession() : setIdentity('guest');
}

/** Whoever lets the login form go after their login ran out is a guest from then on. */
export function* continueAsGuest(): SagaGenerator {
  const { authStatus, ownerId } = yield* select(({ user }) => user);
  if (authStatus === 'guest' && ownerId !== '') yield* endSession();
}
