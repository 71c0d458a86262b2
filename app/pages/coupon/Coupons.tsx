import { CouponCard } from 'app/components/coupon/CouponCard';
import { toCouponCardProps } from 'app/components/coupon/toCouponCardProps';
import { Button } from 'app/components/kit/Button';
import { EmptyState } from 'app/components/list/EmptyState';
import { type TabListState, TabListView } from 'app/components/list/TabListView';
import type { ListViewRef } from 'app/components/list/usePager';
import { HeaderButton } from 'app/components/screen/HeaderButton';
import { Screen } from 'app/components/screen/Screen';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import type { Navigation } from 'app/core/navigation/navigation';
import { isTrue } from 'app/core/parse';
import { useDispatch } from 'app/core/store/hooks';
import { CouponStatus, couponStates, type UserCoupon } from 'app/domain/coupon';
import { useCallback, useRef } from 'react';

export interface Params {
  /** Index of the tab that is selected at first. */
  currentTab?: Id;
}

const UNUSED = 0;
const tabs = couponStates.map(({ name, query }) => ({ text: name, params: query }));

/** Lists the user's coupons, with buttons to use them or give them to a friend. */
export default function Coupons({ navigation, params }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const list = useRef<ListViewRef>(null);
  const openCouponCenter = () => navigation.navigate('CouponsCenter');
  const renderRow = useCallback(
    (coupon: UserCoupon, index: number, { currentTab }: TabListState) => (
      <CouponCard
        index={index}
        {...toCouponCardProps(coupon.promotion, coupon.userPromotion)}
        themeName={currentTab === UNUSED ? undefined : 'gray'}
        actions={
          currentTab === UNUSED
            ? getCouponActions(coupon, navigation, () => list.current?.refreshInPlace())
            : [{ title: getStatusText(coupon, currentTab), isPrimary: true, isDisabled: true }]
        }
      />
    ),
    [navigation],
  );
  return (
    <Screen
      headerTitle="我的优惠券"
      rightButton={<HeaderButton onPress={openCouponCenter}>去领券中心</HeaderButton>}
    >
      <TabListView
        ref={list}
        refetchOn="focus"
        showsTotal
        tabList={tabs}
        initialTab={tabs[Number(params.currentTab)] ? Number(params.currentTab) : UNUSED}
        fetchData={(query) => dispatch({ type: 'user/getCouponsData', params: query })}
        renderRow={renderRow}
        keyExtractor={({ userPromotion }) => userPromotion.id}
        renderTips={() => (
          <EmptyState icon="kongyemianWeishiyongyouhuiquan" text="您还没有领券，快去领券中心领券吧~">
            <Button type="sale" size="middleSmall" onClick={openCouponCenter}>
              去领券中心
            </Button>
          </EmptyState>
        )}
      />
    </Screen>
  );
}

function getCouponActions(
  { promotion, userPromotion }: UserCoupon,
  navigation: Navigation,
  fetchData: () => void,
) {
  const { id, status, availableQuantity, startAt, endAt } = userPromotion;
  const { name, type, behaviorParams, conditionParams, extra } = promotion;
  const coupon = { id, name, type, behaviorParams, conditionParams, extra, startAt, endAt };
  return [
    status === CouponStatus.usable
      ? {
          title: '立即使用',
          isPrimary: true,
          onPress: () => navigation.navigate('SearchList', { pids: promotion.id }),
        }
      : undefined,
    availableQuantity > 0 && isTrue(extra?.canGiveAway)
      ? {
          title: '转赠亲友',
          onPress: () => navigation.navigate('Donation', { ...coupon, availableQuantity, status, fetchData }),
        }
      : undefined,
  ];
}

const USED = 1;

function getStatusText({ userPromotion: { status } }: UserCoupon, tab: number) {
  if (tab === USED) return status === CouponStatus.givenAway ? '已转赠' : '已使用';
  return status === CouponStatus.void ? '已失效' : '已过期';
}
