import type { Id } from 'app/core/id';
import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import { useDispatch } from 'app/core/store/hooks';
import { useCallback, useEffect, useState } from 'react';
import { SwitchRow } from './SwitchRow';

/**
 * Controls whether a partner shop shows its commissions. The server can only toggle the value, so it is loaded before
 * and after each change.
 */
export function CommissionSwitch({ shopId }: { shopId: Id }) {
  const dispatch = useDispatch();
  const [isShown, setShown] = useState<boolean>();

  const load = useCallback(async () => {
    const response = dispatch({ type: 'user/getShopRebateShowStatus', payload: { id: shopId } });
    // If loading fails, disable the switch: based on a stale value, it would toggle the wrong way.
    setShown(await response.catch(() => undefined));
    await response;
  }, [dispatch, shopId]);
  useEffect(() => {
    load().catch(() => {});
  }, [load]);
  useAutoRetry(load, isShown === undefined);

  // Reload the value even if the request fails, because the server may have toggled it anyway.
  const change = (isNext: boolean) => {
    const payload = { id: shopId, isShown: !isNext };
    return dispatch({ type: 'user/changeShopRebateShowStatus', payload }).finally(load);
  };
  return (
    <SwitchRow
      title="佣金展示"
      checked={isShown === true}
      disabled={isShown === undefined}
      onChange={change}
    />
  );
}
