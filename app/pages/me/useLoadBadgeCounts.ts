import { checkUserIsLogin } from 'app/core/http/loginStatus';
import { useOnRefocus } from 'app/core/navigation/useOnRefocus';
import { asBackgroundRefresh, getAccount, newOrigin } from 'app/core/store/account';
import type { Dispatch } from 'app/core/store/action';
import { useAppState, useDispatch, useStore } from 'app/core/store/hooks';
import { useEffect } from 'react';

/** The menu that the headquarters' notices are below. */
const NOTICES = 135;

const loadForAll = (dispatch: Dispatch) =>
  Promise.all([
    dispatch({ type: 'member/getUserMemberInfo' }),
    dispatch({ type: 'order/getOrderCount' }),
    dispatch({ type: 'user/getExpressTop' }),
  ]);

const loadForSellers = (dispatch: Dispatch) =>
  Promise.all([
    dispatch({ type: 'wallet/getWalletAccountStatus' }),
    dispatch({ type: 'wallet/getWalletAmount' }),
    dispatch({ type: 'retailer/loadRetailerInfo' }),
    dispatch({ type: 'seller/getUnreadNoticeNum', payload: { menuId: NOTICES } }),
  ]);

const isKnownMember = () =>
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
  const account = useAppState(getAccount);
  const isBuildState = useAppState(({ user }) => user.isBuildState);

  useOnRefocus(() => {
    const { user, order } = getState();
    if (user.isLogin && order.orderCount.waitPay === undefined) loadForAll(dispatch).catch(() => {});
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another account has other numbers
  useEffect(() => {
    if (isBuildState) loadForSellers(dispatch).catch(() => {});
  }, [isBuildState, account, dispatch]);

  return async () => {
    // The load itself begins only after the check.
    const { isBackgroundRefresh } = newOrigin();
    if (!(await isKnownMember())) return;
    const load = () =>
      Promise.all([
        loadForAll(dispatch),
        // With the account come the sellers' numbers.
        isBuildState ? loadForSellers(dispatch) : dispatch({ type: 'user/getUserLevel' }),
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
