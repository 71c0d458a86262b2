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

/** What the app asks for at its start, beside the first drawing. */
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
  // Before the first screen learns what to draw, and would ask for it too.
  void preloadFirstPage();
  dispatch({ type: 'system/loadStorage' });
  dispatch({ type: 'system/appConfig' });
  extractUrlLogin();
  dispatch({ type: 'user/isLogin' });
}

/** Whoever another site has logged in by the address finds their own home page. */
async function applyLoginStatus(dispatch: Dispatch, payload: LoginStatus) {
  await dispatch({ type: 'user/applyLoginStatus', payload });
  if (payload.isFromUrl && payload.isLogin) dispatch({ type: 'home/refreshForce' });
}

/**
 * Another page of the same browser may have changed who is logged in. What a former member left open is covered by the
 * login; once somebody else is here it is gone.
 */
async function recheckLogin(dispatch: Dispatch) {
  await dispatch({ type: 'user/isLogin' });
  const { authStatus, ownerId } = await dispatch({ type: 'user/getUser' });
  if (authStatus === 'guest' && ownerId !== '') await dispatch(navigateTo('Login', { operation: 'goBack' }));
}

/**
 * The user has changed in another tab. This page may be visible beside it, or still be uploading something, so it can't
 * wait until the user returns to it. A guest's page can.
 */
async function syncWithOtherTab(dispatch: Dispatch) {
  const { ownerId } = await dispatch({ type: 'user/getUser' });
  if (ownerId !== '') await recheckLogin(dispatch);
}

/**
 * The delivery region: the stored one, or else where the device is. Nobody waits for a device that finds no position:
 * until then the mall's own region holds.
 */
export async function restoreRegion(dispatch: Dispatch) {
  const stored = await getStore<number | string>('regionId');
  const hasStoredRegion = stored !== '' && !Number.isNaN(Number(stored));
  dispatch({ type: 'shop/initialAddress', payload: { regionId: hasStoredRegion ? stored : undefined } });
  await waitForFirstRender();
  const regionId = await getLocation();
  // What was chosen by hand meanwhile stays.
  if (!regionId || hasStoredRegion || (await getStore('regionId')) !== stored) return;
  await storeRegionId(regionId);
  dispatch({ type: 'shop/initialAddress', payload: { regionId } });
}

/** The system's question for the position comes over a screen that is there. */
const waitForFirstRender = () =>
  new Promise<void>((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
