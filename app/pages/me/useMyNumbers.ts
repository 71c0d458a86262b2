import { checkUserIsLogin } from 'app/core/http/loginStatus';
import { getAccount } from 'app/core/store/account';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useCallback, useEffect } from 'react';

/** The menu that the headquarters' notices are below. */
const NOTICES = 135;

/**
 * Loads what a seller's tab tells, once for each account; each visit of the tab brings what it tells everybody. Answers
 * how to load it all anew.
 */
export function useMyNumbers() {
  const dispatch = useDispatch();
  const account = useAppState(getAccount);
  const isBuildState = useAppState(({ user }) => user.isBuildState);

  const loadForSellers = useCallback(
    () =>
      Promise.all([
        dispatch({ type: 'wallet/getWalletAccountStatus' }),
        dispatch({ type: 'wallet/getWalletAmount' }),
        dispatch({ type: 'retailer/loadRetailerInfo' }),
        dispatch({ type: 'seller/getUnreadNoticeNum', payload: { menuId: NOTICES } }),
      ]),
    [dispatch],
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: another account has other numbers
  useEffect(() => {
    if (isBuildState) loadForSellers().catch(() => {});
  }, [isBuildState, account, loadForSellers]);

  return async () => {
    const isMember = await checkUserIsLogin().then(
      () => true,
      () => false,
    );
    if (!isMember) return;
    await Promise.all([
      !isBuildState && dispatch({ type: 'user/getUserLevel' }),
      dispatch({ type: 'member/getUserMemberInfo' }),
      dispatch({ type: 'order/getOrderCount' }),
      dispatch({ type: 'user/getExpressTop' }),
      loadForSellers(),
    ]);
  };
}
