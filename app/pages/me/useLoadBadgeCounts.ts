import { checkUserIsLogin } from 'app/core/http/loginStatus';
import { useOnRefocus } from 'app/core/navigation/useOnRefocus';
import { asBackgroundRefresh, createOrigin, getAccountVersion } from 'app/core/store/account';
import type { Dispatch } from 'app/core/store/action';
import { useAppState, useDispatch, useStore } from 'app/core/store/hooks';
import { useEffect } from 'react';

/** The menu that the headquarters' notices are below. */
const NOTICE_MENU_ID = 135;

const loadMemberCounts = (dispatch: Dispatch) =>
  Promise.all([
    dispatch({ type: 'member/getUserMemberInfo' }),
    dispatch({ type: 'order/getOrderCount' }),
    dispatch({ type: 'user/getExpressTop' }),
  ]);

const loadSellerCounts = (dispatch: Dispatch) =>
  Promise.all([
    dispatch({ type: 'wallet/getWalletAccountStatus' }),
    dispatch({ type: 'wallet/getWalletAmount' }),
    dispatch({ type: 'retailer/loadRetailerInfo' }),
    dispatch({ type: 'seller/getUnreadNoticeNum', payload: { menuId: NOTICE_MENU_ID } }),
  ]);

const checkIsLoggedIn = () =>
  checkUserIsLogin().then(
    () => true,
    () => false,
  );

/**
 * Loads the numbers of the user's own tab. Those of everybody come with each visit of the tab (`initialData.ts`), or
 * here for who logged in over it; those of sellers once for each account. Answers how to load them all anew.
 */
export function useLoadBadgeCounts() {
  const dispatch = useDispatch();
  const { getState } = useStore();
  const account = useAppState(getAccountVersion);
  const isBuildState = useAppState(({ user }) => user.isBuildState);

  useOnRefocus(() => {
    const { user, order } = getState();
    if (user.isLogin && order.orderCount.waitPay === undefined) loadMemberCounts(dispatch).catch(() => {});
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another account has other numbers
  useEffect(() => {
    if (isBuildState) loadSellerCounts(dispatch).catch(() => {});
  }, [isBuildState, account, dispatch]);

  return async () => {
    // The load itself begins only after the check.
    const { isBackgroundRefresh } = createOrigin();
    if (!(await checkIsLoggedIn())) return;
    const load = () =>
      Promise.all([
        loadMemberCounts(dispatch),
        // With the account come the sellers' numbers.
        isBuildState ? loadSellerCounts(dispatch) : dispatch({ type: 'user/getUserLevel' }),
      ]);
    await (isBackgroundRefresh ? asBackgroundRefresh(load) : load());
    // The account may have been given another role or partner shop since it was loaded. Shop owners keep their shop, and
    // reloading their account would open any unfinished merchant forms again.
    const { retailer, user } = getState();
    const hasNewRole = user.isRetailer !== !!retailer.info.grade;
    if (!user.isBuildState || (user.isO2OShop && !hasNewRole)) return;
    const loadAccount = () => dispatch({ type: 'user/getUserInfo' });
    await (isBackgroundRefresh ? asBackgroundRefresh(loadAccount) : loadAccount());
  };
}
