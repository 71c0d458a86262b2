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

/** A page of the mall's website. */
const ONLINE_SHOP_PATH = '/online-shop/';

/** On an iPhone WeChat takes money only on a page that was loaded as the cashier. */
const isCashierLoaded = isWechat && isSafari;

const home: StackSnapshot = { ownerId: '', stack: initialNavigation };

/**
 * Keeps the stack of screens and the browser's history in step: each change of screen is an entry that remembers the
 * stack, and the browser's buttons bring that back. So back leads to every page that was visited. Those that the stack
 * has let go meanwhile open anew.
 */
export function syncBrowserHistory() {
  let dispatch: Dispatch;
  let getState: () => RootState;
  /** How many touches there were when a step back was left to the screen, which leads on by a step of its own. */
  let touchCountAtBackHandler: number | undefined;
  /** How many touches there were when a step back led to the page that is shown. */
  let touchCountAtReturn: number | undefined;
  /** The page whose place the login has taken. */
  let loginEntryNumber: number | undefined;
  /** The page on which the login for a screen is offered. */
  let loginOffer: { number: number; routeName: RouteName } | undefined;
  let loadReturnedScreen: ReturnType<typeof createReturnedScreenLoader>;
  const { pathname: initialPath } = browserWindow.location;

  const getSnapshot = (): StackSnapshot => {
    const { index, routes } = getState().router;
    return { ownerId: getState().user.ownerId, stack: { index, routes } };
  };

  const getUser = () => getState().user;

  /** A screen goes back: to the page before it where that is known, and else to what lies below. */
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

  /** The history follows what the app did. */
  function syncHistory(change: StackChange | undefined, before: NavigationState) {
    const isStep = change?.type === 'Navigation/NAVIGATE' || change?.type === 'Navigation/RESET';
    const { router } = getState();
    const next = getCurrentScreen(router);
    // Nobody comes back to what is done, and who is logged in not to the login.
    const isUnreachable = ({ stack }: Pick<StackSnapshot, 'stack'>) =>
      isFinishedScreen(stack, router) || (getUser().isLogin && isObsoleteFor({ stack }, getUser()));
    /** The place of what follows a page: the same screen, as the list of orders, isn't there twice in a row. */
    const getNumberAfter = (number: number) => {
      const previous = pages.getSnapshotAt(number);
      return previous && getCurrentScreen(previous.stack).routeName === next.routeName ? number : number + 1;
    };
    // A page that is refused to guests sends them to the login at each return: they would never get past it.
    const isRefused = touchCountAtReturn === getTouchCount() && isLoginScreen(next.routeName);
    if (isStep && isRefused) loginEntryNumber = pages.getCurrentNumber();
    // The header's arrow opens `backRoute` as a new screen, but it is a step back too.
    const { backRoute } = getCurrentScreen(before).params as BackParams;
    const isBackHandled =
      touchCountAtBackHandler === getTouchCount() || backRoute?.routeName === next.routeName;
    // Below the first page that was asked for lies the first tab.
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

  /** Shows the page at which the browser stands. Another person's gives away no more than its address does. */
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
    // The login that this offers leads there.
    void dispatch(openRoute(routeName, params));
  }

  /** The screen's own way back, as its header's arrow has it. */
  function runBackHandler(goBack: () => void) {
    touchCountAtBackHandler = getTouchCount();
    goBack();
    pages.restorePosition();
  }

  /**
   * The mall hears of a step back only between pages that it has laid into the history itself, and browsers pass over what
   * was laid there before anybody had touched the page.
   */
  function prepareForLeaving(isNew: boolean) {
    if (isNew && pages.getCurrentNumber() === 0) {
      if (hasHostApp()) pages.addExitEntry();
      if (getCurrentScreen(getState().router).routeName === 'Cashier') pages.add();
    }
    pages.restorePosition();
  }

  /** Somebody used the browser's buttons. */
  function onMove(entry: HistoryEntry | null) {
    // Another number behind the same address names no page.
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
    // Whoever goes forward to a member's page is offered the login.
    const target = isObsoleteFor(entry, getUser()) && (isReturn || getUser().isLogin) ? home : snapshot;
    show(target);
    // Between two pages that look the same nobody would notice the step.
    if (isReturn && getScreenKey(target.stack) === before) browserWindow.history.back();
  }
  const pages = createVisitedPages({ getSnapshot, hasOverlay: hasOpenLayer, onMove });

  /** The browser has brought the cashier back as it was left. */
  function onReturn() {
    // A trip from a full history begins at an earlier page than the cashier was.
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

  /** Shows what the address asks for, or what the page showed before it was loaded anew. */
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

  return { middleware, arrive: showInitialScreen };
}
