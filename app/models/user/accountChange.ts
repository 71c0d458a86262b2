import { logout as logoutOfChat } from 'app/components/chat/openChat';
import { pickedImageCache } from 'app/core/device/pickedImageCache';
import { saveAccessToken, setCurrentUser } from 'app/core/http/loginStatus';
import { type Id, sameId } from 'app/core/id';
import { setParams } from 'app/core/navigation/actions';
import { getCurrentScreen } from 'app/core/navigation/state';
import { clearPersonalStore, getStore, peekStore, setStore } from 'app/core/storage/deviceStore';
import { changeAccount } from 'app/core/store/effectOrigin';
import { call, put, select } from 'app/core/store/effects';
import type { SagaGenerator } from 'app/core/store/model';
import { switchShop } from '../system/currentShop';
import type { AuthStatus } from './state';

/** Sets the current user. Use only this function for it, so that the HTTP client and the state always agree. */
function* setIdentity(authStatus: AuthStatus, id: Id = ''): SagaGenerator {
  setCurrentUser(authStatus === 'unknown' ? undefined : id);
  yield* put({ type: 'user/setIdentity', payload: { authStatus, id } });
  yield* put({ type: 'cart/getCartCount' });
  yield* put({ type: 'user/getUnReadMsgNum' });
}

/**
 * Logs the user out in the app, but not on the server: deletes their data from the state, the device and the open
 * screens. Leaves the partner shop before the tabs reload, so that they load the official shop.
 */
export function* endSession(): SagaGenerator {
  // Start this before the tabs reload, because it immediately hides the stored data from them.
  const clearing = clearPersonalStore();
  pickedImageCache.forgetAll();
  const { shopIdToken } = yield* select(({ system }) => system);
  if (shopIdToken) yield* switchShop(null);
  yield* changeAccount();
  yield* setIdentity('guest');
  yield* put({ type: 'router/closeScreens' });
  const { router } = yield* select((state) => state);
  // Changing the params makes the visible tab load its data again.
  if (router.isTabNav) yield* put(setParams(getCurrentScreen(router).key, {}));
  logoutOfChat();
  yield* call(() => clearing);
}

/** Call this before storing anything of a new session. If another user was logged in, ends their session first. */
export function* endOtherSession(id: Id): SagaGenerator {
  const { ownerId } = yield* select(({ user }) => user);
  if (ownerId !== '' && !sameId(ownerId, id)) yield* endSession();
}

/**
 * Marks the data on the device as that of this user, so that it can be recognized after a restart. Deletes the data of
 * another user.
 */
async function assignDevice(id: Id, accessToken?: string) {
  const owner = await getStore<{ id: Id }>('baseUser');
  if (owner && !sameId(owner.id, id)) await clearPersonalStore();
  await setStore('baseUser', { id });
  await saveAccessToken(accessToken);
}

/**
 * Deletes the data of a user whose session has expired while the app was closed, and leaves their partner shop. Does
 * nothing if the access token can't be read yet, because the session can still be restored with it.
 */
function* clearPreviousAccount(): SagaGenerator {
  const owner = yield* call(() => getStore('baseUser'));
  if (!owner || peekStore('accessToken') === undefined) return;
  yield* call(clearPersonalStore);
  const { shopIdToken } = yield* select(({ system }) => system);
  if (shopIdToken) yield* put({ type: 'system/saveShopIdToken', payload: null });
}

/**
 * Call this when the server has confirmed who is logged in. Returns whether the app already knew it. If not, the
 * profile must be loaded.
 */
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

/** Call this when a user is logged in, but the server hasn't said yet who it is. */
export function* switchToUnknownAccount(): SagaGenerator {
  yield* endOtherSession('');
  yield* setIdentity('unknown');
}

/**
 * Call this when the server says that no one is logged in. If the session has expired, the open screens stay below the
 * login form, so that the user can continue after logging in again.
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

/** Logs the user out after they have closed the login form that was shown because their session had expired. */
export function* continueAsGuest(): SagaGenerator {
  const { authStatus, ownerId } = yield* select(({ user }) => user);
  if (authStatus === 'guest' && ownerId !== '') yield* endSession();
}
