import type { Id } from 'app/core/id';
import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import { useDispatch } from 'app/core/store/hooks';
import { useCallback, useEffect, useState } from 'react';
import { SwitchRow } from './SwitchRow';

/** Whether a partner shop shows its commissions. The server only turns that over, so it is asked before and after. */
export function CommissionSwitch({ shopId }: { shopId: Id }) {
  const dispatch = useDispatch();
  const [isShown, setShown] = useState<boolean>();

  const load = useCallback(async () => {
    const response = dispatch({ type: 'user/getShopRebateShowStatus', payload: { id: shopId } });
    // A switch that stood wrong would be turned the wrong way.
    setShown(await response.catch(() => undefined));
    await response;
  }, [dispatch, shopId]);
  useEffect(() => {
    load().catch(() => {});
  }, [load]);
  useAutoRetry(load, isShown === undefined);

  // Whether or not the answer comes, the server may have turned it over.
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
