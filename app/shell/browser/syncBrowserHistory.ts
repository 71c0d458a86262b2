import { handleBackKey, hasOpenLayer, subscribeToLayers } from 'app/components/overlay/layers';
import { browserWindow } from 'app/core/browserWindow';
import { onPageRestore } from 'app/core/device/onPageRestore';
import { isSafari, isWechat } from 'app/core/edition';
import { type BackAction, openRoute, restoreStack, type StackChange } from 'app/core/navigation/actions';
import { getNavigationBackHandle } from 'app/core/navigation/backHandlers';
import { isLoginScreen } from 'app/core/navigation/pageRegistry';
import { getCurrentScreen, type NavigationState } from 'app/core/navigation/state';
import type { ActionOf, Dispatch } from 'app/core/store/action';
import { getTouchCount } from 'app/core/tap';
import type { RootState } from 'app/models/index';
import type { RouteName } from 'app/pages/index';
import { closeScreens, initialNavigation, routerReducer } from 'app/shell/navigation/routerReducer';
import type { BackParams } from 'app/shell/navigation/useBack';
import type { Middleware } from 'redux';
import { canStartAt } from './canStartAt';
import { getEntryNumber, type HistoryEntry, restoreHistoryState, type StackSnapshot } from './historyEntry';
import { queueHistoryStep } from './historyQueue';
import { hasHostApp, notifyHostApp } from './hostApp';
import { getInitialStack } from './initialStack';
import { isFinishedScreen } from './isFinishedScreen';
import { hasPaymentParams, returnFromPayment, withPaymentParams } from './paymentRedirect';
import { createReturnedScreenLoader } from './returnedScreenLoader';
import { isAccessibleTo, isObsoleteFor, isOwnedBy } from './snapshotAccess';
import {
  getOpenKeys,
  getPublicStack,
  getScreenKey,
  limitOpenScreens,
  withCurrentParams,
  withVisibleScreen,
} from './stacks';
import { createVisitedPages } from './visitedPages';

type Applied = ActionOf<'router/apply'> | ActionOf<'router/closeScreens'>;
const isApplied = (action: unknown): action is Applied =>
  ['router/apply', 'router/closeScreens'].includes((action as { type: string }).type);

/** A separate part of the website, which isn't built from this code. */
const ONLINE_SHOP_PATH = '/online-shop/';

/**
 * On iPhones, WeChat accepts payments only on a page that was loaded with the cashier's URL, so opening the cashier
 * reloads the page.
 */
const isCashierLoaded = isWechat && isSafari;

const home: StackSnapshot = { ownerId: '', stack: initialNavigation };

/**
 * Connects the stack of screens with the browser's history. Each navigation adds an entry that stores the stack, and
 * the back and forward buttons restore it. Screens that are no longer mounted are mounted again.
 */
export function syncBrowserHistory() {
  let dispatch: Dispatch;
  let getState: () => RootState;
  /**
   * The number of touches when a screen last handled the back button itself. If there has been no touch since, its next
   * navigation was caused by the button, so it counts as a step back in the history.
   */
  let touchCountAtBackHandler: number | undefined;
  /**
   * The number of touches when the user went back to the current entry. If a login form then opens without another
   * touch, the user hasn't asked for it: the screen has redirected them.
   */
  let touchCountAtReturn: number | undefined;
  /** Number of the entry that a login form has replaced. */
  let loginEntryNumber: number | undefined;
  /** The entry on which the app offers a login, and the screen that opens after it. */
  let loginOffer: { number: number; routeName: RouteName } | undefined;
  let loadReturnedScreen: ReturnType<typeof createReturnedScreenLoader>;
  const { pathname: initialPath } = browserWindow.location;

  const getSnapshot = (): StackSnapshot => {
    const { index, routes } = getState().router;
    return { ownerId: getState().user.ownerId, stack: { index, routes } };
  };

  const getUser = () => getState().user;

  /**
   * Handles a step back in the app, for example by the header's arrow. Restores the previous history entry if it is
   * known and belongs to the user. Otherwise it closes the screen, as in the Android app.
   */
  function stepBack(action: BackAction, apply: (change: StackChange) => unknown): unknown {
    const { router } = getState();
    if (routerReducer(router, action) === router) return apply(action);
    if (loginEntryNumber === pages.getCurrentNumber()) {
      const result = apply(action);
      loginEntryNumber = undefined;
      pages.replace();
      return result;
    }
    const from = router.routes.findIndex(({ key }) => key === action.key);
    const isTop = from < 0 || from === router.index;
    const closed = isTop ? [] : getOpenKeys({ ...router, routes: router.routes.slice(from) });
    const number = pages.findPrevious(
      (previous) => isObsoleteFor(previous, getUser()) || closed.includes(getScreenKey(previous.stack)),
    );
    const snapshot = pages.getSnapshotAt(number);
    const result = apply(
      snapshot && isOwnedBy(snapshot, getUser())
        ? restoreStack(withCurrentParams(snapshot.stack, router))
        : action,
    );
    if (snapshot || number < 0) pages.replace(number);
    else pages.reopen(number, show);
    return result;
  }

  /** Adds a history entry for a navigation of the app, or replaces an earlier one. */
  function syncHistory(change: StackChange | undefined, before: NavigationState) {
    const isStep = change?.type === 'Navigation/NAVIGATE' || change?.type === 'Navigation/RESET';
    const { router } = getState();
    const next = getCurrentScreen(router);
    // Users can't go back to finished screens, such as a submitted checkout, nor to the login form once they are logged
    // in.
    const isUnreachable = ({ stack }: Pick<StackSnapshot, 'stack'>) =>
      isFinishedScreen(stack, router) || (getUser().isLogin && isObsoleteFor({ stack }, getUser()));
    /**
     * The entry number for the next screen if it follows entry `number`. If both have the same route, such as the order
     * list, the next screen replaces that entry, so that it isn't in the history twice in a row.
     */
    const getNumberAfter = (number: number) => {
      const previous = pages.getSnapshotAt(number);
      return previous && getCurrentScreen(previous.stack).routeName === next.routeName ? number : number + 1;
    };
    // The user has gone back to a screen that redirects guests to the login. The login replaces its entry, otherwise
    // they could never get further back.
    const isRefused = touchCountAtReturn === getTouchCount() && isLoginScreen(next.routeName);
    if (isStep && isRefused) loginEntryNumber = pages.getCurrentNumber();
    // The header's arrow opens `backRoute` as a new screen, but for the user this is a step back too.
    const { backRoute } = getCurrentScreen(before).params as BackParams;
    const isBackHandled =
      touchCountAtBackHandler === getTouchCount() || backRoute?.routeName === next.routeName;
    // After the login, the requested screen replaces the entry on which the login was offered. The first entry stays,
    // so that the user can go back to the home tab.
    const isLoginOffered =
      pages.getCurrentNumber() > 0 &&
      loginOffer?.number === pages.getCurrentNumber() &&
      loginOffer.routeName === next.routeName;
    if (isStep) touchCountAtBackHandler = undefined;
    if (!isStep || isRefused || getScreenKey(before) === next.key) pages.replace();
    else if (isUnreachable({ stack: before }))
      pages.replace(getNumberAfter(pages.findPrevious(isUnreachable)));
    else if (isBackHandled) pages.replace(getNumberAfter(pages.getCurrentNumber() - 1));
    else if (isLoginOffered) pages.replace();
    else {
      touchCountAtReturn = undefined;
      pages.add();
    }
  }

  /** Shows the stack of the current history entry. If it belongs to another user, shows only what its URL says. */
  function show(snapshot: StackSnapshot) {
    const { router } = getState();
    const stack = withPaymentParams(
      isOwnedBy(snapshot, getUser())
        ? withCurrentParams(snapshot.stack, router)
        : getPublicStack(browserWindow.location.href),
    );
    const isOpen = isAccessibleTo({ stack }, getUser());
    dispatch({ type: 'router/apply', payload: restoreStack(isOpen ? stack : closeScreens(router)) });
    if (isOpen) return pages.replace();
    pages.replaceWithLoginTarget({ ownerId: '', stack });
    const { routeName, params } = getCurrentScreen(stack);
    loginOffer = { number: pages.getCurrentNumber(), routeName };
    // Opens the login form, because the user is a guest. After the login it opens the screen.
    void dispatch(openRoute(routeName, params));
  }

  /** Runs the screen's own back handler, which its header's arrow calls too. */
  function runBackHandler(goBack: () => void) {
    touchCountAtBackHandler = getTouchCount();
    goBack();
    pages.restorePosition();
  }

  /**
   * Call this at the first touch. Adds the entries that are needed to detect a step back from the first page. Browsers
   * report only steps between entries of the same page, and skip entries that were added before the user has touched
   * it.
   */
  function prepareForLeaving(isNew: boolean) {
    if (isNew && pages.getCurrentNumber() === 0) {
      if (hasHostApp()) pages.addExitEntry();
      if (getCurrentScreen(getState().router).routeName === 'Cashier') pages.add();
    }
    pages.restorePosition();
  }

  /** Called when the user has pressed back or forward, or has edited the URL's hash. */
  function onMove(entry: HistoryEntry | null) {
    // An edited hash opens no other screen, so undo it.
    if (!entry) return browserWindow.history.back();
    const at = pages.getCurrentNumber();
    if (entry.number <= at && handleBackKey()) return pages.restorePosition();
    if (entry.number === at) return;
    if (entry.number < 0) return notifyHostApp();
    const goBack = getNavigationBackHandle(getScreenKey(getState().router));
    if (goBack && entry.number === at - 1) return runBackHandler(goBack);
    if (entry.number < at && entry.number > 0 && isObsoleteFor(entry, getUser()))
      return browserWindow.history.back();
    const isReturn = entry.number < at;
    touchCountAtReturn = isReturn ? getTouchCount() : undefined;
    loginEntryNumber = undefined;
    const before = getScreenKey(getState().router);
    const snapshot = pages.goToEntry(entry);
    // Show the home tab instead of an obsolete entry. But if a guest goes forward to a screen that needs a login,
    // offer the login.
    const target = isObsoleteFor(entry, getUser()) && (isReturn || getUser().isLogin) ? home : snapshot;
    show(target);
    // Go back once more if the screen is the same as before, otherwise the button would seem to do nothing.
    if (isReturn && getScreenKey(target.stack) === before) browserWindow.history.back();
  }
  const pages = createVisitedPages({ getSnapshot, hasOverlay: hasOpenLayer, onMove });

  /** The browser has restored this page from its back/forward cache. */
  function onReturn() {
    // The numbers differ if `reserveHistoryEntries` has moved the cashier to an earlier entry.
    if (getEntryNumber() !== pages.getCurrentNumber()) browserWindow.location.reload();
    else if (hasPaymentParams()) show(getSnapshot());
  }

  const middleware: Middleware = (api) => {
    dispatch = api.dispatch as unknown as Dispatch;
    getState = api.getState;
    loadReturnedScreen = createReturnedScreenLoader(dispatch);
    subscribeToLayers(pages.restorePosition);
    onPageRestore(onReturn);
    return (next) => (action) => {
      if (!isApplied(action)) return next(action);
      const { router } = getState();
      const change = action.type === 'router/apply' ? action.payload : undefined;
      if (change?.type === 'Navigation/NAVIGATE' && change.routeName === 'OnlineShop')
        return browserWindow.location.assign(ONLINE_SHOP_PATH);
      const apply = (payload: StackChange) => next({ ...action, payload });
      const result = change?.type === 'Navigation/BACK' ? stepBack(change, apply) : next(action);
      if (getState().router === router) return result;
      if (action.type === 'router/closeScreens') pages.clearParams();
      if (change?.type === 'Navigation/NAVIGATE') apply(restoreStack(limitOpenScreens(getState().router)));
      if (change?.type !== 'Navigation/BACK' && change?.type !== 'Navigation/RESTORE')
        syncHistory(change, router);
      loadReturnedScreen(change, getState().router);
      if (isCashierLoaded && change?.type === 'Navigation/NAVIGATE' && change.routeName === 'Cashier')
        queueHistoryStep(
          () => browserWindow.location.pathname !== initialPath && browserWindow.location.reload(),
        );
      return result;
    };
  };

  /** After a page load: restores the history entry, or opens the screen of the URL. */
  async function showInitialScreen() {
    restoreHistoryState();
    const entry = pages.readCurrentEntry();
    const getUrlSnapshot = async () => ({
      ownerId: '',
      stack: await getInitialStack(browserWindow.location.href),
    });
    let snapshot: StackSnapshot = entry ?? (await getUrlSnapshot());
    if (!entry && (await returnFromPayment(getCurrentScreen(snapshot.stack).params)))
      snapshot = await getUrlSnapshot();
    const isAllowed = await canStartAt(getCurrentScreen(snapshot.stack).routeName, snapshot.ownerId !== '', {
      dispatch,
      getState,
    });
    show(isAllowed ? { ...snapshot, stack: withVisibleScreen(snapshot.stack) } : home);
    window.addEventListener('click', () => prepareForLeaving(!entry), { capture: true, once: true });
  }

  return { middleware, showInitialScreen };
}
