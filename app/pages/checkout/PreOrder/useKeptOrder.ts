import { setParams } from 'app/core/navigation/actions';
import { RouteKeyContext } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useContext, useEffect } from 'react';
import type { Params } from './PreOrder';

/**
 * What must outlive the order in hand stays with the screen: the chosen address and gifts, and whether the order was sent.
 */
export function useKeptOrder(isOwn: boolean, { receiverInfoId, gifts, isSent = false }: Params) {
  const dispatch = useDispatch();
  const routeKey = useContext(RouteKeyContext);
  const chosenId = useAppState(({ preorder }) => preorder.asked?.receiverInfoId);
  const isSentNow = useAppState(({ preorder }) => preorder.placed !== undefined);
  const chosenGifts = useAppState(({ preorder: { richSkusByShops, itemGiftMap } }) => {
    if (richSkusByShops.length === 0) return gifts;
    return Object.values(itemGiftMap).some(Boolean) ? itemGiftMap : undefined;
  });
  useEffect(() => {
    if (!isOwn || (chosenId === receiverInfoId && chosenGifts === gifts && isSentNow === isSent)) return;
    const kept = { receiverInfoId: chosenId, gifts: chosenGifts, isSent: isSentNow };
    // The screen's own `setParams` would load the order once more.
    void dispatch({ type: 'router/apply', payload: setParams(routeKey, kept) });
  }, [dispatch, routeKey, isOwn, chosenId, receiverInfoId, chosenGifts, gifts, isSentNow, isSent]);
}
