import { DelayedSpinner } from 'app/components/kit/DelayedSpinner';
import { useBusyHandler } from 'app/components/kit/useBusyHandler';
import type { CloseSheet } from 'app/components/sheet/topModal';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch, useLoading } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import { isLoaded } from 'app/models/item/entry';
import type { CurrentPromotion } from 'app/records/promotion';
import { PromotionType } from 'app/records/promotion/promotionTypes';
import { View } from 'react-native';
import { buyNow, exchange, type Selection } from '../buy/buyActions';
import { SkuSelector, type SkuSelectorOptions } from '../buy/SkuSelector';
import type { OpenReminder } from '../reminders/reminder';
import { ItemIdContext, useItem } from './ItemContext';
import { RowsFailed } from './RowsFailed';
import { useAddToCart } from './useAddToCart';

/** Where the choice goes: into the cart, or to somebody who gets it once the sheet has closed. */
export type Confirm = 'cart' | ((selection: Selection) => unknown);

interface ItemSkuSheetProps extends SkuSelectorOptions {
  itemId: Id;
  /** Without it a running sale leads to the order and everything else into the cart. */
  skuConfirm?: Confirm;
  remind: OpenReminder;
  close: CloseSheet;
}

const BOUGHT_AT_ONCE: readonly number[] = [
  PromotionType.booking,
  PromotionType.flashSale,
  PromotionType.staffPurchase,
  PromotionType.presale,
  PromotionType.pledge,
];

const isBoughtAtOnce = (promotion: CurrentPromotion | null) =>
  promotion?.isStart === true && BOUGHT_AT_ONCE.includes(promotion.promotion.type);

/** Until its sale begins a booking can only be made, not bought. */
const isOpenBooking = (promotion: CurrentPromotion | null) =>
  promotion?.isStart === true &&
  promotion.promotion.type === PromotionType.booking &&
  promotion.currentSkuInfo?.promotionInfo?.bookingStatus === 1;

/** The variant's sheet over an open item: what is chosen in it holds for the whole screen. */
export const ItemSkuSheet = (props: ItemSkuSheetProps) => (
  <ItemIdContext.Provider value={props.itemId}>
    <Sheet {...props} />
  </ItemIdContext.Provider>
);

function Sheet({ itemId, skuConfirm, remind, close, ...options }: ItemSkuSheetProps) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isOpen = useIsMounted();
  const regionId = useAppState(({ shop }) => shop.regionId);
  const { item, selectedSku, currentPromotion, selectedQuantity, extensionList } = useItem((entry) => entry);
  const isItemLoaded = useItem(isLoaded);
  const hasFailed = useItem((entry) => entry.getItemError);
  const isAskingForServices = useLoading('item/setSelectedSku');

  const fillCart = useAddToCart(close);
  const buy = (selection: Selection) => buyNow(navigation, selection);
  const book = () => remind('Order');

  const [confirm, isAdding] = useBusyHandler(async (selection: Selection) => {
    const promotion = selection.currentPromotion;
    // Whoever asked for the sheet may not have known of the booking: its item was still loading.
    const next = isOpenBooking(promotion) ? book : (skuConfirm ?? (isBoughtAtOnce(promotion) ? buy : 'cart'));
    if (next !== 'cart') {
      close();
      return next(selection);
    }
    // A refusal leaves the choice as it stands.
    if (await fillCart(selection)) close();
  });

  if (!isItemLoaded) {
    return <View style={styles.waiting}>{hasFailed ? <RowsFailed /> : <DelayedSpinner />}</View>;
  }
  return (
    <SkuSelector
      {...options}
      choice={{
        item,
        selectedSku,
        currentPromotion,
        quantity: selectedQuantity,
        extensionList,
        isAskingForServices,
        regionId,
        setSelectedSku: (sku) =>
          dispatch({ type: 'item/setSelectedSku', payload: { itemId, selectedSku: sku } }),
        setSelectedQuantity: (quantity) =>
          dispatch({ type: 'item/setSelectedQuantity', payload: { itemId, selectedQuantity: quantity } }),
      }}
      onConfirm={confirm}
      isBusy={isAdding}
      onAct={(act, sku) => {
        if (act === 'exchange') return sku && exchange(dispatch, navigation, sku, isOpen);
        return remind(act === 'book' ? 'Order' : 'Arrival');
      }}
    />
  );
}

const styles = createStyles({
  /** As high as most of these sheets. */
  waiting: { height: 360, justifyContent: 'center', backgroundColor: colors.white },
});
