import { handleBackKey, hasLayers, onLayers } from 'app/components/overlay/layers';
import { browserWindow } from 'app/core/browserWindow';
import { onPageReturn } from 'app/core/device/onPageReturn';
import { isSafari, isWechat } from 'app/core/edition';
import { type BackAction, openRoute, restoreStack, type StackChange } from 'app/core/navigation/actions';
import { getNavigationBackHandle } from 'app/core/navigation/backHandlers';
import { isLoginScreen } from 'app/core/navigation/pages';
import { getCurrentScreen, type NavigationState } from 'app/core/navigation/state';
import type { ActionOf, Dispatch } from 'app/core/store/action';
import { countTouches } from 'app/core/tap';
import type { RootState } from 'app/models';
import type { RouteName } from 'app/pages';
import { initialNavigation, routerReducer, withoutScreens } from 'app/shell/navigation/routerReducer';
import type { BackParams } from 'app/shell/navigation/useBack';
import type { Middleware } from 'redux';
import { stackAtArrival } from './arrival';
import { type Entry, findLostMark, numberHere, type Visit } from './entry';
import { isFinished } from './finished';
import { hasHostApp, tellHostApp } from './hostApp';
import { mayArriveAt } from './mayArriveAt';
import { inTurn } from './pageHistory';
import { createPages } from './pages';
import { hasPaymentParams, returnFromPayment, withPaymentParams } from './paymentRedirect';
import { createReturnedScreens } from './returnedScreens';
import { keyOf, openKeys, stackForOthers, withFewScreens, withNewest, withSeenScreen } from './stacks';
import { isOpenTo, isOver, isOwn } from './visitor';

type Applied = ActionOf<'router/apply'> | ActionOf<'router/closeScreens'>;
const isApplied = (action: unknown): action is Applied =>
  ['router/apply', 'router/closeScreens'].includes((action as { type: string }).type);

/** A page of the mall's website. */
const ONLINE_SHOP = '/online-shop/';

/** On an iPhone WeChat takes money only on a page that was loaded as the cashier. */
const isCashierLoaded = isWechat && isSafari;

const home: Visit = { ownerId: '', stack: initialNavigation };

/**
 * Keeps the stack of screens and the browser's history in step: each change of screen is an entry that remembers the
 * stack, and the browser's buttons bring that back. So back leads to every page that was visited. Those that the stack
 * has let go meanwhile open anew.
 */
export function followBrowser() {
  let dispatch: Dispatch;
  let getState: () => RootState;
  /** How many touches there were when a step back was left to the screen, which leads on by a step of its own. */
  let touchesAtOwnBack: number | undefined;
  /** How many touches there were when a step back led to the page that is shown. */
  let touchesAtReturn: number | undefined;
  /** The page whose place the login has taken. */
  let covered: number | undefined;
  /** The page on which the login for a screen is offered. */
  let offer: { number: number; routeName: RouteName } | undefined;
  let loadReturned: ReturnType<typeof createReturnedScreens>;
  const { pathname: loadedPath } = browserWindow.location;

  const look = (): Visit => {
    const { index, routes } = getState().router;
    return { ownerId: getState().user.ownerId, stack: { index, routes } };
  };

  const visitor = () => getState().user;

  /** A screen goes back: to the page before it where that is known, and else to what lies below. */
  function stepBack(action: BackAction, apply: (change: StackChange) => unknown): unknown {
    const { router } = getState();
    if (routerReducer(router, action) === router) return apply(action);
    if (covered === pages.at()) {
      const result = apply(action);
      covered = undefined;
      pages.replace();
      return result;
    }
    const from = router.routes.findIndex(({ key }) => key === action.key);
    const isTop = from < 0 || from === router.index;
    const closed = isTop ? [] : openKeys({ ...router, routes: router.routes.slice(from) });
    const number = pages.before(
      (former) => isOver(former, visitor()) || closed.includes(keyOf(former.stack)),
    );
    const visit = pages.visitTo(number);
    const result = apply(
      visit && isOwn(visit, visitor()) ? restoreStack(withNewest(visit.stack, router)) : action,
    );
    if (visit || number < 0) pages.replace(number);
    else pages.reopen(number, show);
    return result;
  }

  /** The history follows what the app did. */
  function follow(change: StackChange | undefined, before: NavigationState) {
    const isStep = change?.type === 'Navigation/NAVIGATE' || change?.type === 'Navigation/RESET';
    const { router } = getState();
    const next = getCurrentScreen(router);
    // Nobody comes back to what is done, and who is logged in not to the login.
    const isBehind = ({ stack }: Pick<Visit, 'stack'>) =>
      isFinished(stack, router) || (visitor().isLogin && isOver({ stack }, visitor()));
    /** The place of what follows a page: the same screen, as the list of orders, isn't there twice in a row. */
    const placeAfter = (number: number) => {
      const former = pages.visitTo(number);
      return former && getCurrentScreen(former.stack).routeName === next.routeName ? number : number + 1;
    };
    // A page that is refused to guests sends them to the login at each return: they would never get past it.
    const isRefused = touchesAtReturn === countTouches() && isLoginScreen(next.routeName);
    if (isStep && isRefused) covered = pages.at();
    // The header's arrow opens `backRoute` as a new screen, but it is a step back too.
    const { backRoute } = getCurrentScreen(before).params as BackParams;
    const isOwnBack = touchesAtOwnBack === countTouches() || backRoute?.routeName === next.routeName;
    // Below the first page that was asked for lies the first tab.
    const isOffered = pages.at() > 0 && offer?.number === pages.at() && offer.routeName === next.routeName;
    if (isStep) touchesAtOwnBack = undefined;
    if (!isStep || isRefused || keyOf(before) === next.key) pages.replace();
    else if (isBehind({ stack: before })) pages.replace(placeAfter(pages.before(isBehind)));
    else if (isOwnBack) pages.replace(placeAfter(pages.at() - 1));
    else if (isOffered) pages.replace();
    else {
      touchesAtReturn = undefined;
      pages.add();
    }
  }

  /** Shows the page at which the browser stands. Another person's gives away no more than its address does. */
  function show(visit: Visit) {
    const { router } = getState();
    const stack = withPaymentParams(
      isOwn(visit, visitor()) ? withNewest(visit.stack, router) : stackForOthers(browserWindow.location.href),
    );
    const isOpen = isOpenTo({ stack }, visitor());
    dispatch({ type: 'router/apply', payload: restoreStack(isOpen ? stack : withoutScreens(router)) });
    if (isOpen) return pages.replace();
    pages.offer({ ownerId: '', stack });
    const { routeName, params } = getCurrentScreen(stack);
    offer = { number: pages.at(), routeName };
    // The login that this offers leads there.
    void dispatch(openRoute(routeName, params));
  }

  /** The screen's own way back, as its header's arrow has it. */
  function goBackBy(goBack: () => void) {
    touchesAtOwnBack = countTouches();
    goBack();
    pages.keepPlace();
  }

  /**
   * The mall hears of a step back only between pages that it has laid into the history itself, and browsers pass over what
   * was laid there before anybody had touched the page.
   */
  function noticeLeaving(isNew: boolean) {
    if (isNew && pages.at() === 0) {
      if (hasHostApp()) pages.noticeLeaving();
      if (getCurrentScreen(getState().router).routeName === 'Cashier') pages.add();
    }
    pages.keepPlace();
  }

  /** Somebody used the browser's buttons. */
  function onMove(entry: Entry | null) {
    // Another number behind the same address names no page.
    if (!entry) return browserWindow.history.back();
    const at = pages.at();
    if (entry.number <= at && handleBackKey()) return pages.keepPlace();
    if (entry.number === at) return;
    if (entry.number < 0) return tellHostApp();
    const goBack = getNavigationBackHandle(keyOf(getState().router));
    if (goBack && entry.number === at - 1) return goBackBy(goBack);
    if (entry.number < at && entry.number > 0 && isOver(entry, visitor()))
      return browserWindow.history.back();
    const isReturn = entry.number < at;
    touchesAtReturn = isReturn ? countTouches() : undefined;
    covered = undefined;
    const before = keyOf(getState().router);
    const visit = pages.follow(entry);
    // Whoever goes forward to a member's page is offered the login.
    const shown = isOver(entry, visitor()) && (isReturn || visitor().isLogin) ? home : visit;
    show(shown);
    // Between two pages that look the same nobody would notice the step.
    if (isReturn && keyOf(shown.stack) === before) browserWindow.history.back();
  }
  const pages = createPages({ look, isCovered: hasLayers, onMove });

  /** The browser has brought the cashier back as it was left. */
  function onReturn() {
    // A trip from a full history begins at an earlier page than the cashier was.
    if (numberHere() !== pages.at()) browserWindow.location.reload();
    else if (hasPaymentParams()) show(look());
  }

  const middleware: Middleware = (api) => {
    dispatch = api.dispatch as unknown as Dispatch;
    getState = api.getState;
    loadReturned = createReturnedScreens(dispatch);
    onLayers(pages.keepPlace);
    onPageReturn(onReturn);
    return (next) => (action) => {
      if (!isApplied(action)) return next(action);
      const { router } = getState();
      const change = action.type === 'router/apply' ? action.payload : undefined;
      if (change?.type === 'Navigation/NAVIGATE' && change.routeName === 'OnlineShop')
        return browserWindow.location.assign(ONLINE_SHOP);
      const apply = (payload: StackChange) => next({ ...action, payload });
      const result = change?.type === 'Navigation/BACK' ? stepBack(change, apply) : next(action);
      if (getState().router === router) return result;
      if (action.type === 'router/closeScreens') pages.forget();
      if (change?.type === 'Navigation/NAVIGATE') apply(restoreStack(withFewScreens(getState().router)));
      if (change?.type !== 'Navigation/BACK' && change?.type !== 'Navigation/RESTORE') follow(change, router);
      loadReturned(change, getState().router);
      if (isCashierLoaded && change?.type === 'Navigation/NAVIGATE' && change.routeName === 'Cashier')
        inTurn(() => browserWindow.location.pathname !== loadedPath && browserWindow.location.reload());
      return result;
    };
  };

  /** Shows what the address asks for, or what the page showed before it was loaded anew. */
  async function arrive() {
    findLostMark();
    const entry = pages.arrive();
    const asAddressed = async () => ({
      ownerId: '',
      stack: await stackAtArrival(browserWindow.location.href),
    });
    let visit: Visit = entry ?? (await asAddressed());
    if (!entry && (await returnFromPayment(getCurrentScreen(visit.stack).params)))
      visit = await asAddressed();
    const isAllowed = await mayArriveAt(getCurrentScreen(visit.stack).routeName, visit.ownerId !== '', {
      dispatch,
      getState,
    });
    show(isAllowed ? { ...visit, stack: withSeenScreen(visit.stack) } : home);
    window.addEventListener('click', () => noticeLeaving(!entry), { capture: true, once: true });
  }

  return { middleware, arrive };
}
