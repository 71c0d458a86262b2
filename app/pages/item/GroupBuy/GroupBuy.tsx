import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import type { Id } from 'app/core/id';
import { useRequest } from 'app/core/loading/useRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch, useStore } from 'app/core/store/hooks';
import type { FreemixPromotion } from 'app/domain/promotion';
import { getCurrentItem } from 'app/models/item';
import { Combination } from './Combination';

/** All of it texts when it comes from a link. */
export interface Params {
  /** The main item. */
  itemId?: Id;
  /** How many sets. */
  quantity?: Id;
  /** The combination; without it that of the open item. */
  promotionId?: Id;
  /** The variant of the main item. */
  mainSkuId?: Id;
  /** Variants of the other items, joined by commas. */
  skuIds?: string;
}

/** Sells an item together with others that are cheaper with it. */
export default function GroupBuy({ params }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const store = useStore();
  const { itemId, promotionId } = params;
  const request = useRequest(
    async (): Promise<Partial<FreemixPromotion>> => {
      if (promotionId) return dispatch({ type: 'item/getFreemix', payload: { promotionId } });
      if (!itemId) return {};
      const cachedCombination = getCurrentItem(store.getState(), itemId)?.matchItemData;
      // After a reload of the page the item below isn't open yet.
      return cachedCombination?.promotion
        ? cachedCombination
        : dispatch({ type: 'item/getMatchPromotionsData', payload: { itemId } });
    },
    [dispatch, store, itemId, promotionId],
    { refetchOn: 'stale' },
  );
  return (
    <Screen headerTitle="搭配购买">
      <AsyncContent {...request}>
        {(combination) => <Combination combination={combination} params={params} />}
      </AsyncContent>
    </Screen>
  );
}
