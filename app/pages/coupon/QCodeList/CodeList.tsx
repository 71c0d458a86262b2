import { PagedList } from 'app/components/list/PagedList';
import { colors } from 'app/components/style/theme';
import { useDispatch } from 'app/core/store/hooks';
import type { UserCoupon } from 'app/domain/coupon';
import { useCallback } from 'react';
import { CodeCard } from './CodeCard';

/** Lists the codes of one tab, such as all unused ones. */
export function CodeList({ tabIndex }: { tabIndex: number }) {
  const dispatch = useDispatch();
  const renderItem = useCallback(
    ({ item, index }: { item: UserCoupon; index: number }) => (
      <CodeCard coupon={item} index={index} tabIndex={tabIndex} />
    ),
    [tabIndex],
  );
  return (
    <PagedList
      onFetch={({ pageNo, pageSize }) =>
        dispatch({ type: 'qCode/listQCodes', payload: { place: tabIndex, pageNo, pageSize } })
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
