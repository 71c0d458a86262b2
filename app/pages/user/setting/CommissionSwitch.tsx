import type { Id } from 'app/core/id';
import { useDispatch } from 'app/core/store/hooks';
import { useCallback, useEffect, useState } from 'react';
import { SwitchRow } from './SwitchRow';

/** Whether a partner shop shows its commissions. The server only turns that over, so it is asked before and after. */
export function CommissionSwitch({ shopId }: { shopId: Id }) {
  const dispatch = useDispatch();
  const [isShown, setShown] = useState<boolean>();

  const load = useCallback(
    async () => setShown(await dispatch({ type: 'user/getShopRebateShowStatus', payload: { id: shopId } })),
    [dispatch, shopId],
  );
  useEffect(() => {
    load().catch(() => {});
  }, [load]);

  const change = async () => {
    await dispatch({ type: 'user/changeShopRebateShowStatus', payload: { id: shopId } });
    await load();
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
