import { Promotion } from 'app/components/item/promotionTypes';
import { createStyles } from 'app/components/style/createStyles';
import { space, theme } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { useDispatch } from 'app/core/store/hooks';
import { useContext } from 'react';
import { View } from 'react-native';
import { ActivityBanner } from './ActivityBanner';
import { ItemName, PointsRow, PriceRow } from './ItemBaseInfo';
import { ItemIdContext, useItem } from './ItemContext';
import { useActivity } from './useActivity';
import { useItemActions } from './useItemActions';

/** Under these the price can't fall any further. */
const NO_CUT_PRICE: readonly number[] = [
  Promotion.reduction,
  Promotion.booking,
  Promotion.flashSale,
  Promotion.presale,
  Promotion.staffPurchase,
];

/** What an item costs, and what it is called. */
export function ItemInfoSection() {
  const dispatch = useDispatch();
  const itemId: Id = useContext(ItemIdContext);
  const { toggleNotice } = useItemActions();
  const activity = useActivity();
  const diffTime = useItem((entry) => entry.diffTime);
  const isArbitrage = useItem((entry) => entry.isArbitrage);
  const mayFall = useItem(
    ({ promotions }) =>
      !promotions.skuPromotions.some(({ promotion }) => NO_CUT_PRICE.includes(promotion.type)),
  );
  const reload = () => void dispatch({ type: 'item/getPromotions', payload: { itemId } }).catch(() => {});

  return (
    <View style={styles.block}>
      {activity ? (
        <ActivityBanner activity={activity} diffTime={diffTime} onEnd={reload} />
      ) : isArbitrage ? (
        <PointsRow />
      ) : (
        <PriceRow onCutPriceNotice={mayFall ? (price) => toggleNotice('CutPrice', price) : undefined} />
      )}
      <ItemName />
    </View>
  );
}

const styles = createStyles({
  block: { paddingBottom: space.md, backgroundColor: theme.white },
});
