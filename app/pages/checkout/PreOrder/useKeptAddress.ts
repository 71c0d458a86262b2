import type { Id } from 'app/core/id';
import { setParams } from 'app/core/navigation/actions';
import { RouteKeyContext } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useContext, useEffect } from 'react';

/** The chosen address stays with the screen: its order is loaded again after another one, or with a browser's page. */
export function useKeptAddress(isOwn: boolean, kept: Id | undefined) {
  const dispatch = useDispatch();
  const routeKey = useContext(RouteKeyContext);
  const chosen = useAppState(({ preorder }) => preorder.asked?.receiverInfoId);
  useEffect(() => {
    if (!isOwn || chosen === kept) return;
    // The screen's own `setParams` would load the order once more.
    void dispatch({ type: 'router/apply', payload: setParams(routeKey, { receiverInfoId: chosen }) });
  }, [dispatch, routeKey, isOwn, chosen, kept]);
}
