import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useEffect, useRef } from 'react';
import { useReadItem } from './ItemContext';

/** What was booked, claimed or may be bought is another matter for whoever has just logged in. */
export function useOffersOfAccount() {
  const dispatch = useDispatch();
  const readItem = useReadItem();
  const userId = useAppState(({ user }) => (user.isLogin ? user.userId : ''));
  const askedFor = useRef(userId);
  useEffect(() => {
    if (askedFor.current === userId) return;
    askedFor.current = userId;
    const { itemId, regionId, isArbitrage } = readItem();
    if (regionId === undefined || isArbitrage) return;
    dispatch({ type: 'item/getPromotions', payload: { itemId } }).catch(() => {});
  }, [dispatch, readItem, userId]);
}
