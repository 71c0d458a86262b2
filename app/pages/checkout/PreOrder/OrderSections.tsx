import { ScrollView } from 'app/components/kit/ScrollView';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import { type Id, sameId } from 'app/core/id';
import { isTrue } from 'app/core/parse';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { type ReactNode, useRef } from 'react';
import { Animated, View } from 'react-native';
import { PromotionPicker } from '../PromotionPicker';
import { AddressFloat, FLOAT_HEIGHT } from './AddressFloat';
import { CountSection } from './CountSection';
import { PreSaleSection } from './PreSaleSection';
import { ScoreSection } from './ScoreSection';
import { ShopBlock } from './ShopBlock';
import { useApplyNewDefaultInvoice } from './useApplyNewDefaultInvoice';

interface OrderSectionsProps {
  /** The `PromotionType` of the promotion that the buyer came from. */
  type?: Id;
  /** Shown above the items. */
  children: ReactNode;
}

/** The scrollable part of the checkout: items, options, discounts and the total. */
export function OrderSections({ type, children }: OrderSectionsProps) {
  useApplyNewDefaultInvoice();
  const offset = useRef(new Animated.Value(0)).current;
  const shops = useAppState(({ preorder }) => preorder.richSkusByShops);
  const isPresale = useAppState(({ preorder }) => preorder.stage === 1);
  const isPledge = sameId(type, PromotionType.pledge);
  return (
    <>
      <ScrollView
        contentContainerStyle={styles.sections}
        onScroll={({ nativeEvent }) => offset.setValue(nativeEvent.contentOffset.y)}
      >
        {children}
        <PledgeCouponPicker />
        {shops.map((shop) => (
          <ShopBlock key={shop.shop.id} shop={shop} isPledge={isPledge} />
        ))}
        {!isPresale && !isPledge && <PlatformDiscounts />}
        {isPresale ? <PreSaleSection /> : <CountSection isPledge={isPledge} />}
      </ScrollView>
      <AddressFloat offset={offset} />
    </>
  );
}

/** Lets the buyer select a coupon that they have bought with a pledge (认筹). */
function PledgeCouponPicker() {
  const dispatch = useDispatch();
  const coupons = useAppState(({ preorder }) => preorder.superGlobalCoupons);
  const selected = useAppState(({ preorder }) => preorder.defaultSuperGlobalCouponId);
  if (!coupons?.length) return null;
  return (
    <View style={styles.block}>
      <PromotionPicker
        title="认筹优惠"
        promotions={coupons}
        currentPromotion={selected}
        disableBottomBorder
        onSelect={(currentPromotionId) =>
          dispatch({ type: 'preorder/changeSuperPromotion', currentPromotionId })
        }
      />
    </View>
  );
}

/** Discounts on the whole order: a platform-wide promotion and points. */
function PlatformDiscounts() {
  const dispatch = useDispatch();
  const promotions = useAppState(({ preorder }) => preorder.promotions);
  const promotionId = useAppState(({ preorder }) => preorder.promotionId);
  const isSecKill = useAppState(({ preorder }) => preorder.isSecKill);
  const hasPoints = useAppState(({ system }) => isTrue(system['member.point.enable'].value));
  return (
    <View style={styles.block}>
      <PromotionPicker
        stillShow
        promotions={promotions}
        currentPromotion={promotionId}
        isSecKill={isSecKill}
        disableBottomBorder={!hasPoints}
        onSelect={(currentPromotionId) =>
          dispatch({ type: 'preorder/changePlatformPromotion', currentPromotionId })
        }
      />
      {hasPoints && <ScoreSection />}
    </View>
  );
}

const styles = createStyles({
  sections: { paddingBottom: FLOAT_HEIGHT },
  block: { marginBottom: space.sm },
});
