import { IsolateErrors } from 'app/components/errors/IsolateErrors';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import { asBackgroundRefresh } from 'app/core/store/effectOrigin';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { isLoaded } from 'app/models/item/entry';
import { memo, useContext, useState } from 'react';
import { View } from 'react-native';
import { ItemIdContext, useItem } from '../ItemContext';
import { ActivityBanner } from '../promotion/ActivityBanner';
import { PresellBanner } from '../promotion/PresellBanner';
import { ProcessBanner } from '../promotion/ProcessBanner';
import { useActivity } from '../promotion/useActivity';
import { useItemActions } from '../useItemActions';
import { CombinationOffer } from './CombinationOffer';
import { CommissionLines } from './CommissionLines';
import { DeliveryRow, SkuRow } from './DeliveryAndSkuRows';
import { Gifts } from './Gifts';
import { ItemName, PointsRow, PriceRow } from './ItemBaseInfo';
import { ItemLoadError } from './ItemLoadError';
import { NearestStore } from './NearestStore';
import { PromotionRows } from './PromotionRows';
import { NamePlaceholder, RowsPlaceholder } from './placeholders';
import { ServiceRow } from './ServiceRow';
import { SubTitle } from './SubTitle';

/** Promotions that fix the price. Price alerts make no sense for them, so their button is hidden. */
const FIXED_PRICE_TYPES: readonly number[] = [
  PromotionType.reduction,
  PromotionType.booking,
  PromotionType.flashSale,
  PromotionType.presale,
  PromotionType.staffPurchase,
];

/** The price, name, promotions and delivery of the item. */
export const ItemInfoSection = memo(() => {
  const dispatch = useDispatch();
  const itemId = useContext(ItemIdContext);
  const { toggleNotice } = useItemActions();
  const activity = useActivity();
  const diffTime = useItem((entry) => entry.diffTime);
  const isArbitrage = useItem((entry) => entry.isArbitrage);
  const isItemLoaded = useItem(isLoaded);
  const hasFailed = useItem((entry) => entry.getItemError);
  const hasName = useItem((entry) => !!entry.item.item.name);
  const isMerchant = useAppState(({ user }) => !!user.loginInfo.extra?.o2oShopId);
  const canPriceDrop = useItem(
    ({ promotions }) =>
      !promotions.skuPromotions.some(({ promotion }) => FIXED_PRICE_TYPES.includes(promotion.type)),
  );
  // Whether the promotions failed to reload after one has ended. Its price stays visible until a retry succeeds.
  const [isOutdated, setOutdated] = useState(false);
  const reload = () =>
    asBackgroundRefresh(() => dispatch({ type: 'item/getPromotions', payload: { itemId } })).then(
      () => setOutdated(false),
      () => setOutdated(true),
    );
  useAutoRetry(reload, isOutdated);

  const hasSteps = activity?.presale || (activity?.isStart && activity.type === PromotionType.booking);
  return (
    <IsolateErrors>
      <View style={styles.name}>
        {!hasName ? (
          <NamePlaceholder />
        ) : activity ? (
          <ActivityBanner activity={activity} diffTime={diffTime} onEnd={reload} />
        ) : isArbitrage ? (
          <PointsRow />
        ) : (
          <PriceRow
            onCutPriceNotice={canPriceDrop ? (price) => toggleNotice('CutPrice', { price }) : undefined}
          />
        )}
        {hasName && <ItemName />}
        <SubTitle activityText={activity?.subTitle} />
        <CommissionLines />
      </View>
      {activity?.presale && (
        <PresellBanner activity={activity} presale={activity.presale} diffTime={diffTime} onEnd={reload} />
      )}
      {activity && hasSteps && <ProcessBanner activity={activity} />}
      {!isItemLoaded && (hasFailed ? <ItemLoadError /> : <RowsPlaceholder />)}
      {isItemLoaded && (
        <IsolateErrors>
          {!isArbitrage && <CombinationOffer />}
          {!isArbitrage && <Gifts />}
          <View style={styles.rows}>
            <IsolateErrors>
              {!isArbitrage && <PromotionRows />}
              {!isArbitrage && <DeliveryRow />}
              <SkuRow />
              {!isArbitrage && <ServiceRow />}
            </IsolateErrors>
          </View>
          {!isMerchant && <NearestStore />}
        </IsolateErrors>
      )}
    </IsolateErrors>
  );
});

const styles = createStyles({
  name: { paddingBottom: space.sm, backgroundColor: colors.white },
  rows: { marginTop: space.sm, backgroundColor: colors.white },
});
