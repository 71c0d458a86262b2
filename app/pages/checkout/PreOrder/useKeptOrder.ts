import { setParams } from 'app/core/navigation/actions';
import { RouteKeyContext } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useContext, useEffect } from 'react';
import type { Params } from './PreOrder';

/** What must outlive the order in hand stays with the screen: the chosen address, and whether the order was sent. */
export function useKeptOrder(isOwn: boolean, { receiverInfoId, isSent = false }: Params) {
  const dispatch = useDispatch();
  const routeKey = useContext(RouteKeyContext);
  const chosenId = useAppState(({ preorder }) => preorder.asked?.receiverInfoId);
  const isSentNow = useAppState(({ preorder }) => preorder.placed !== undefined);
  useEffect(() => {
    if (!isOwn || (chosenId === receiverInfoId && isSentNow === isSent)) return;
    const kept = { receiverInfoId: chosenId, isSent: isSentNow };
    // The screen's own `setParams` would load the order once more.
    void dispatch({ type: 'router/apply', payload: setParams(routeKey, kept) });
  }, [dispatch, routeKey, isOwn, chosenId, receiverInfoId, isSentNow, isSent]);
}
