import { checkUserIsLogin } from 'app/core/http/loginStatus';
import { useOnRefocus } from 'app/core/navigation/useOnRefocus';
import type { Dispatch } from 'app/core/store/action';
import { asBackgroundRefresh, createOrigin, getAccountVersion } from 'app/core/store/effectOrigin';
import { useAppState, useDispatch, useStore } from 'app/core/store/hooks';
import { useEffect } from 'react';

/** ID of the menu that contains the notices from headquarters. */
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
 * Loads the counts on the Me tab. The general ones are also loaded on every visit (`initialData.ts`), so this hook
 * loads them only after a login on top of the tab. Seller counts are loaded once per account.
 *
 * Returns a function that reloads all counts.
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: reload the counts when another user has logged in
  useEffect(() => {
    if (isBuildState) loadSellerCounts(dispatch).catch(() => {});
  }, [isBuildState, account, dispatch]);

  return async () => {
    // Read this before the first `await`, because it is known only until then.
    const { isBackgroundRefresh } = createOrigin();
    if (!(await checkIsLoggedIn())) return;
    const load = () =>
      Promise.all([
        loadMemberCounts(dispatch),
        // Loading the account sets `isBuildState`, so the effect above loads the seller counts.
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
