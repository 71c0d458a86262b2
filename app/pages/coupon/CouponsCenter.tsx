import { ClaimableCard } from 'app/components/coupon/ClaimableCard';
import { PagedList, type PagedListRef } from 'app/components/list/PagedList';
import { Screen } from 'app/components/screen/Screen';
import type { Id } from 'app/core/id';
import { useDispatch } from 'app/core/store/hooks';
import type { ClaimableCoupon } from 'app/domain/coupon';
import { useCallback, useRef } from 'react';
import { ClaimCodeRow } from './ClaimCodeRow';

/** Lists the coupons that every user can claim, with a field for coupon codes. */
export default function CouponsCenter() {
  const dispatch = useDispatch();
  const list = useRef<PagedListRef<ClaimableCoupon>>(null);
  const fetchCoupons = async () => {
    const coupons = await dispatch({ type: 'user/getAllCoupons', params: { type: 3 } });
    const data = coupons.filter(({ promotion }) => promotion);
    return { data, total: data.length };
  };
  const receiveCoupon = useCallback(
    async (couponId: Id) => {
      const isClaimed = await dispatch({ type: 'user/receiveCoupon', couponId });
      if (!isClaimed) throw new Error("The server didn't grant the coupon");
      void list.current?.refresh();
    },
    [dispatch],
  );
  const renderItem = useCallback(
    ({ item, index }: { item: ClaimableCoupon; index: number }) => (
      <ClaimableCard coupon={item} index={index} receiveCoupon={receiveCoupon} />
    ),
    [receiveCoupon],
  );
  return (
    <Screen headerTitle="领券中心">
      <ClaimCodeRow />
      <PagedList
        ref={list}
        onFetch={fetchCoupons}
        renderItem={renderItem}
        keyExtractor={({ promotion }) => promotion.id}
        emptyIcon="kongyemianWeishiyongyouhuiquan"
        emptyText="暂无优惠券"
      />
    </Screen>
  );
}
