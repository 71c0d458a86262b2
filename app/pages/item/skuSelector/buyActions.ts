import { alert } from 'app/components/dialog/alertDialog';
import { Toast } from 'app/components/overlay/Toast';
import { formatPrice } from 'app/core/format/money';
import { formatGoodName } from 'app/core/format/text';
import type { Id } from 'app/core/id';
import type { Navigation } from 'app/core/navigation/navigation';
import { setStore } from 'app/core/storage/deviceStore';
import type { Dispatch } from 'app/core/store/action';
import { asBackgroundRefresh } from 'app/core/store/effectOrigin';
import type { SkuIdAndQuantity } from 'app/domain/checkout';
import { getCouponsValue } from 'app/domain/coupon/getCouponsValue';
import type { Sku } from 'app/domain/item';
import type { CurrentPromotion } from 'app/domain/promotion';
import { PromotionType } from 'app/domain/promotion/promotionTypes';

/** The user's selection in the sheet for variants. */
export interface SkuSelection {
  selectedSku: Sku;
  currentPromotion: CurrentPromotion | null;
  quantity: number;
  purchaseLimitQuantity: number;
  /** IDs of the selected value-added services. */
  extensionValue: number[];
}

const toServiceParams = ({ extensionValue, quantity }: SkuSelection) =>
  extensionValue.length > 0 && {
    valueAddRelations: extensionValue.map((valueAddSkuId) => ({ valueAddSkuId, valueAddQuantity: quantity })),
  };

/**
 * Returns the running promotion for the order. Plain discounts are left out, because the server applies them
 * automatically.
 */
function toPromotionParam({ currentPromotion }: SkuSelection) {
  if (!currentPromotion?.isStart || currentPromotion.promotion.type === PromotionType.reduction)
    return undefined;
  return { promotionId: currentPromotion.promotion.id };
}

export function buyNow(navigation: Navigation, selection: SkuSelection) {
  const line: SkuIdAndQuantity = {
    skuId: selection.selectedSku.id,
    quantity: selection.quantity,
    ...toPromotionParam(selection),
    ...toServiceParams(selection),
  };
  const type = selection.currentPromotion?.promotion.type;
  return navigation.navigate('PreOrder', { skuIdAndQuantity: [line], ...(type && { type }) });
}

/**
 * Adds the selection to the cart and shows a message. Resolves to whether that succeeded. If the user has closed the
 * sheet, the message names the item, because another one may be visible.
 */
export async function addToCart(
  dispatch: Dispatch,
  selection: SkuSelection,
  isOpen: () => boolean,
): Promise<boolean> {
  const { selectedSku, quantity, purchaseLimitQuantity } = selection;
  const skuId = selectedSku.id;
  const params = {
    skuId,
    quantity,
    snapshotPrice: selectedSku.price,
    stockQuantity: selectedSku.stockQuantity,
    purchaseLimitQuantity,
    ...toServiceParams(selection),
  };
  if (!(await dispatch({ type: 'cart/addCart', payload: { params } }))) return false;
  void setStore('cartSelectedId', skuId);
  // If the user has closed the sheet, they may be looking at the cart by now.
  if (!isOpen()) asBackgroundRefresh(() => dispatch({ type: 'cart/getUserCart' }));
  const successText = `${isOpen() ? '' : `“${formatGoodName(selectedSku.name)}”`}加入购物车成功`;
  Toast.info(successText, 3);
  void showReceivedCoupons(dispatch, skuId, successText);
  return true;
}

/** Shows the coupons that came with the item. Don't wait for this, because the item is already in the cart. */
async function showReceivedCoupons(dispatch: Dispatch, skuId: Id, successText: string) {
  const coupons = await dispatch({ type: 'cart/addCartSendCoupons', params: { skuId } }).catch(() => null);
  if (!coupons?.length) return;
  Toast.info(
    `${successText}，同时系统赠送您${formatPrice(getCouponsValue(coupons))}元优惠券，您可在个人中心-我的优惠券查看获得的优惠券`,
    5,
  );
}

/**
 * Asks the user to confirm that they exchange points for the variant, then to select an address. Does nothing if
 * `isWanted` returns false, because the user has left the screen.
 */
export async function exchange(
  dispatch: Dispatch,
  navigation: Navigation,
  { id: skuId, price }: Sku,
  isWanted: () => boolean,
) {
  if (!(await dispatch({ type: 'item/checkIntegral', payload: { skuId } }))) {
    return Toast.info('抱歉，您没足够的积分', 2);
  }
  if (!isWanted()) return;
  alert('兑换确认', `兑换该赠品需要消耗${price}积分，兑换成功后抵扣积分将不予返还，是否进行兑换？`, [
    { text: '取消' },
    {
      text: '确认',
      type: 'primary',
      onPress: () => navigation.navigate('Address', { skuId, forSelect: 'Exchange', isIntegral: 'true' }),
    },
  ]);
}
