import { setParams } from 'app/core/navigation/actions';
import { RouteKeyContext } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useContext, useEffect, useState } from 'react';
import type { Params } from './PreOrder';

/**
 * What must outlive a browser's page stays with the screen: the chosen address, and whether the order was sent. Answers
 * whether a page was loaded anew over that: then nobody knows whether the order has been placed.
 */
export function useKeptOrder(isOwn: boolean, { receiverInfoId, isSent = false }: Params): boolean {
  const dispatch = useDispatch();
  const routeKey = useContext(RouteKeyContext);
  const chosenId = useAppState(({ preorder }) => preorder.asked?.receiverInfoId);
  const isPlaced = useAppState(({ preorder }) => preorder.placed !== undefined);
  const [wasCutOff] = useState(isSent);
  const isSentNow = wasCutOff || isPlaced;
  useEffect(() => {
    if (!isOwn || (chosenId === receiverInfoId && isSentNow === isSent)) return;
    const kept = { receiverInfoId: chosenId, isSent: isSentNow };
    // The screen's own `setParams` would load the order once more.
    void dispatch({ type: 'router/apply', payload: setParams(routeKey, kept) });
  }, [dispatch, routeKey, isOwn, chosenId, receiverInfoId, isSentNow, isSent]);
  return wasCutOff;
}
