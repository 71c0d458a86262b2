import { extractUrlLogin } from 'app/core/http/urlLogin';
import { getLocation, storeRegionId } from 'app/shell/location';
import { onActive } from './core/device/onActive';
import { onPageRestore } from './core/device/onPageRestore';
import { onReconnect } from './core/device/onReconnect';
import { isWeb } from './core/edition';
import {
  type LoginStatus,
  onLoginStatus,
  prepareSession,
  recoverSession,
  refreshCsrfToken,
  refreshSessionIfStale,
} from './core/http/loginStatus';
import { setSessionHandlers } from './core/http/reauth';
import { navigateTo } from './core/navigation/actions';
import { getStore } from './core/storage/deviceStore';
import { onOtherTabsChange } from './core/storage/otherTabs';
import type { Dispatch } from './core/store/action';
import { preloadFirstPage } from './pages/home/Home/firstPage';

/** Starts checking the login, and loads the data that the whole app needs. Call this before the first render. */
export function startSession(dispatch: Dispatch) {
  onLoginStatus((status) => applyLoginStatus(dispatch, status));
  setSessionHandlers({ refreshCsrfToken, prepareSession, recoverSession });
  onReconnect(refreshSessionIfStale);
  const onReturn = isWeb ? () => void recheckLogin(dispatch).catch(() => {}) : refreshSessionIfStale;
  onActive(onReturn);
  if (isWeb) {
    onPageRestore(onReturn);
    onOtherTabsChange((key) => key === 'baseUser' && void syncWithOtherTab(dispatch).catch(() => {}));
  }
  // Start this request before the home screen renders, which then uses its response.
  void preloadFirstPage();
  dispatch({ type: 'system/loadStorage' });
  dispatch({ type: 'system/appConfig' });
  extractUrlLogin();
  dispatch({ type: 'user/isLogin' });
}

/** If the user has logged in through the page's URL, reloads the home screen for them. */
async function applyLoginStatus(dispatch: Dispatch, payload: LoginStatus) {
  await dispatch({ type: 'user/applyLoginStatus', payload });
  if (payload.isFromUrl && payload.isLogin) dispatch({ type: 'home/refreshForce' });
}

/**
 * Checks the login in the web edition, because the user may have changed in another tab. If they have logged out, opens
 * the login form on top of their screens. If someone else has logged in, closes these screens.
 */
async function recheckLogin(dispatch: Dispatch) {
  await dispatch({ type: 'user/isLogin' });
  const { authStatus, ownerId } = await dispatch({ type: 'user/getUser' });
  if (authStatus === 'guest' && ownerId !== '') await dispatch(navigateTo('Login', { operation: 'goBack' }));
}

/**
 * Call this when the user has changed in another tab. This tab may be visible next to it or still be uploading
 * something, so check the login now instead of when the user returns to this tab. A guest's tab can wait until then.
 */
async function syncWithOtherTab(dispatch: Dispatch) {
  const { ownerId } = await dispatch({ type: 'user/getUser' });
  if (ownerId !== '') await recheckLogin(dispatch);
}

/**
 * Sets the delivery region: the stored one, or otherwise the region of the device's position. Until the position is
 * known, the default region is used.
 */
export async function restoreRegion(dispatch: Dispatch) {
  const stored = await getStore<number | string>('regionId');
  const hasStoredRegion = stored !== '' && !Number.isNaN(Number(stored));
  dispatch({ type: 'shop/initialAddress', payload: { regionId: hasStoredRegion ? stored : undefined } });
  await waitForFirstRender();
  const regionId = await getLocation();
  // Keep the region if the user has selected one in the meantime.
  if (!regionId || hasStoredRegion || (await getStore('regionId')) !== stored) return;
  await storeRegionId(regionId);
  dispatch({ type: 'shop/initialAddress', payload: { regionId } });
}

/** Wait until the first screen is visible, because the system asks for permission on top of it. */
const waitForFirstRender = () =>
  new Promise<void>((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
