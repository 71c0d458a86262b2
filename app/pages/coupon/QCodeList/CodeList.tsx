import { PagedList } from 'app/components/list/PagedList';
import { colors } from 'app/components/style/theme';
import { useDispatch } from 'app/core/store/hooks';
import type { UserCoupon } from 'app/domain/coupon';
import { useCallback } from 'react';
import { CodeCard } from './CodeCard';

/** The codes in one state. */
export function CodeList({ tabIndex: place }: { tabIndex: number }) {
  const dispatch = useDispatch();
  const renderItem = useCallback(
    ({ item, index }: { item: UserCoupon; index: number }) => (
      <CodeCard coupon={item} index={index} tabIndex={place} />
    ),
    [place],
  );
  return (
    <PagedList
      onFetch={({ pageNo, pageSize }) =>
        dispatch({ type: 'qCode/listQCodes', payload: { place, pageNo, pageSize } })
      }
      pageSize={10}
      renderItem={renderItem}
      keyExtractor={({ userPromotion }) => userPromotion.id}
      emptyText="空空如也~"
      emptyIcon="kongyemianWeishiyongyouhuiquan"
      backgroundColor={colors.white}
    />
  );
}
