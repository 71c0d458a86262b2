import { useBusyHandler } from 'app/components/kit/useBusyHandler';
import { DelayedSpinner } from 'app/components/loading/DelayedSpinner';
import type { CloseSheet } from 'app/components/sheet/topModal';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch, useLoading } from 'app/core/store/hooks';
import { useIsMounted } from 'app/core/useIsMounted';
import type { CurrentPromotion } from 'app/domain/promotion';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { isLoaded } from 'app/models/item/entry';
import { View } from 'react-native';
import type { OpenReminder } from '../../reminders/reminder';
import { buyNow, exchange, type SkuSelection } from '../../skuSelector/buyActions';
import { SkuSelector, type SkuSelectorOptions } from '../../skuSelector/SkuSelector';
import { ItemIdContext, useItem } from '../ItemContext';
import { ItemLoadError } from '../info/ItemLoadError';
import { useAddToCart } from './useAddToCart';

/** Receiver of the confirmed selection: the cart, or a function that is called after the sheet has closed. */
export type SkuConfirmTarget = 'cart' | ((selection: SkuSelection) => unknown);

interface ItemSkuSheetProps extends SkuSelectorOptions {
  itemId: Id;
  /**
   * What the sheet does with the selection. By default, items in a running sale go to checkout, and all others into the
   * cart.
   */
  skuConfirm?: SkuConfirmTarget;
  openReminder: OpenReminder;
  close: CloseSheet;
}

const BUY_NOW_TYPES: readonly number[] = [
  PromotionType.booking,
  PromotionType.flashSale,
  PromotionType.staffPurchase,
  PromotionType.presale,
  PromotionType.pledge,
];

const skipsCart = (promotion: CurrentPromotion | null) =>
  promotion?.isStart === true && BUY_NOW_TYPES.includes(promotion.promotion.type);

/** While bookings are open, the item can be booked but not bought. */
const isOpenBooking = (promotion: CurrentPromotion | null) =>
  promotion?.isStart === true &&
  promotion.promotion.type === PromotionType.booking &&
  promotion.currentSkuInfo?.promotionInfo?.bookingStatus === 1;

/** Sheet for selecting a variant on the item screen. The screen shows the selected variant as well. */
export const ItemSkuSheet = (props: ItemSkuSheetProps) => (
  <ItemIdContext.Provider value={props.itemId}>
    <Sheet {...props} />
  </ItemIdContext.Provider>
);

function Sheet({ itemId, skuConfirm, openReminder, close, ...options }: ItemSkuSheetProps) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isMounted = useIsMounted();
  const regionId = useAppState(({ shop }) => shop.regionId);
  const { item, selectedSku, currentPromotion, selectedQuantity, extensionList } = useItem((entry) => entry);
  const isItemLoaded = useItem(isLoaded);
  const hasFailed = useItem((entry) => entry.getItemError);
  const isLoadingServices = useLoading('item/setSelectedSku');

  const addToCart = useAddToCart(close);
  const buy = (selection: SkuSelection) => buyNow(navigation, selection);
  const book = () => openReminder('Order');

  const [confirm, isAdding] = useBusyHandler(async (selection: SkuSelection) => {
    const promotion = selection.currentPromotion;
    // The booking may have loaded only after the user pressed a buy button. While it is open, the item can't be bought
    // yet.
    const next = isOpenBooking(promotion) ? book : (skuConfirm ?? (skipsCart(promotion) ? buy : 'cart'));
    if (next !== 'cart') {
      close();
      return next(selection);
    }
    // If the server rejects the item, keep the sheet open with the selection.
    if (await addToCart(selection)) close();
  });

  if (!isItemLoaded) {
    return <View style={styles.waiting}>{hasFailed ? <ItemLoadError /> : <DelayedSpinner />}</View>;
  }
  return (
    <SkuSelector
      {...options}
      state={{
        item,
        selectedSku,
        currentPromotion,
        quantity: selectedQuantity,
        extensionList,
        isLoadingServices,
        regionId,
        setSelectedSku: (sku) =>
          dispatch({ type: 'item/setSelectedSku', payload: { itemId, selectedSku: sku } }),
        setSelectedQuantity: (quantity) =>
          dispatch({ type: 'item/setSelectedQuantity', payload: { itemId, selectedQuantity: quantity } }),
      }}
      onConfirm={confirm}
      isBusy={isAdding}
      onAction={(action, sku) => {
        if (action === 'exchange') return sku && exchange(dispatch, navigation, sku, isMounted);
        return openReminder(action === 'book' ? 'Order' : 'Arrival');
      }}
    />
  );
}

const styles = createStyles({
  /** About as high as the loaded sheet, so that it hardly moves when the item has loaded. */
  waiting: { height: 360, justifyContent: 'center', backgroundColor: colors.white },
});
