import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import type { Id } from 'app/core/id';
import { useRequest } from 'app/core/loading/useRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch, useStore } from 'app/core/store/hooks';
import type { FreemixPromotion } from 'app/domain/promotion';
import { getCurrentItem } from 'app/models/item';
import { Combination } from './Combination';

/** Params of the bundle screen. If a link opens it, all values are strings. */
export interface Params {
  /** ID of the main item. */
  itemId?: Id;
  /** How many sets of the bundle to buy. */
  quantity?: Id;
  /** ID of the bundle's promotion. By default, the bundle that the main item belongs to. */
  promotionId?: Id;
  /** ID of the selected variant of the main item. */
  mainSkuId?: Id;
  /** IDs of the selected variants of the other items, joined by commas. */
  skuIds?: string;
}

/** Sells an item in a bundle with others, which are cheaper together with it. */
export default function GroupBuy({ params }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const store = useStore();
  const { itemId, promotionId } = params;
  const request = useRequest(
    async (): Promise<Partial<FreemixPromotion>> => {
      if (promotionId) return dispatch({ type: 'item/getFreemix', payload: { promotionId } });
      if (!itemId) return {};
      const cachedCombination = getCurrentItem(store.getState(), itemId)?.matchItemData;
      // After a reload in the browser, the item screen isn't open, so its data isn't in the store.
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
