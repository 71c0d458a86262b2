import { Toast } from 'app/components/overlay/Toast';
import { eventBus } from 'app/core/eventBus';
import { NETWORK_ERROR_MESSAGE } from 'app/core/http/getErrorMessage';
import { isOutcomeUnknown, verifyOnServer } from 'app/core/http/unknownOutcome';
import { type Id, sameId } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { cancelIfAccountChanged } from 'app/core/store/effectOrigin';
import { call, put, putAndWait, refreshInBackground, restartLoad, select } from 'app/core/store/effects';
import { markAsReported } from 'app/core/store/failures';
import { createModel, type SagaGenerator } from 'app/core/store/model';
import { withStructuralSharing } from 'app/core/withStructuralSharing';
import type { CartChange, CartCoupons, CartLine, CartShop, ValueAddRelation } from 'app/domain/cart';
import { getLineId } from 'app/domain/cart/cartLines';
import type { ClaimableCoupon } from 'app/domain/coupon';
import type { GiftItem, GiftSku } from 'app/domain/gift';
import type { Promotion } from 'app/domain/promotion';
import * as service from 'app/services/cart';
import { receiveCoupon } from 'app/services/coupons';
import { fetchCart, getCartLines, getQuantities, loadCart, toCartState } from './cart/loadCart';
import { keepSelectedGifts, loadGiftChoices } from './cart/loadGiftChoices';
import { mergeGuestCart } from './cart/mergeGuestCart';
import { type ApplyRemoval, removeFromAccountCart, removeFromCartList } from './cart/removal';
import { wasAddedToCart } from './cart/wasAddedToCart';
import {
  addToOfflineCart,
  readOfflineCart,
  removeFromOfflineCart,
  removeOfflineRelation,
} from './offlineCart';

/** The gifts that are available for a cart line, and the selected one. */
export interface GiftChoice {
  gifts: GiftItem[];
  giftSkus: GiftSku[];
  selectedGift?: GiftSku;
}

export interface CartState {
  /** Number shown on the cart badges. */
  cartCount: number;
  cartList: CartShop[];
  /** Whether the cart must be reloaded when the user returns to it, because it has changed or failed to load. */
  isStale: boolean;
  validItemsGroup: CartLine[];
  invalidItemsGroup: CartLine[];
  cartCoupon: CartCoupons;
  /** Gifts by the variant ID of the cart line. */
  idGiftsMap: Record<string, GiftChoice>;
  /** Price reductions since the items were added, by variant ID. Formatted in yuan. */
  idDepreciateMap: Record<string, string>;
}

export interface CartActions {
  'cart/success': Action<{ payload: Partial<CartState> }>;
  'cart/clear': Action;
  'cart/getUserCart': Action;
  /** Reloads the cart as soon as the server responds again. Dispatch this if the outcome of a change is unknown. */
  'cart/resync': Action;
  /** Loads the gifts for all cart lines. */
  'cart/getGiftsMap': Action;
  'cart/onSelectGift': Action<{ payload: { itemSkuId: Id; giftSkuId: Id } }>;
  /** Removes a value-added service from a cart line. */
  'cart/onDeleteRelation': Action<{ payload: { skuId: Id; valueAddSkuId: Id } }>;
  'cart/getCartCount': Action;
  'cart/getCartCoupon': Action;
  /** Resolves to the coupons that the user got for adding an item. */
  'cart/addCartSendCoupons': Action<{ params: { skuId: Id } }, Promotion[] | null>;
  /**
   * Adds pieces of a variant, or removes them if `quantity` is negative. `keepRelations` keeps the line's value-added
   * services. Resolves to whether the cart was changed.
   */
  'cart/addCart': Action<{ payload: { params: CartChange; keepRelations?: boolean } }, boolean>;
  'cart/deleteCart': Action<{ payload: { skuIds: string } }>;
  'cart/receiveCoupon': Action<{ payload: { couponId: Id } }>;
  /** Adds the lines of the guest cart to the account's cart. */
  'cart/syncOfflineCart': Action;
}

const isLoggedIn = () => putAndWait({ type: 'user/checkLogin' });
const selectRegionId = () => select(({ shop }) => shop.regionId);
const setCart = (payload: Partial<CartState>) => put({ type: 'cart/success', payload });

/**
 * Runs a change to the account's cart. If the response is lost, the cart may have changed anyway, so this reloads it as
 * soon as the server responds again.
 */
function* changeAccountCart<Result>(run: () => Promise<Result>): SagaGenerator<Result> {
  try {
    return yield* call(run);
  } catch (failure) {
    if (isOutcomeUnknown(failure)) yield* put({ type: 'cart/resync' });
    throw failure;
  }
}

interface Removal {
  removeFromAccount: () => Promise<unknown>;
  removeFromDevice: () => Promise<void>;
  applyRemoval: ApplyRemoval;
}

/**
 * Removes something from the cart. Also updates the state, so that it disappears even if the cart can't be reloaded.
 */
function* removeAndReload({ removeFromAccount, removeFromDevice, applyRemoval }: Removal): SagaGenerator {
  const regionId = yield* selectRegionId();
  if (yield* isLoggedIn())
    yield* changeAccountCart(() => removeFromAccountCart(removeFromAccount, applyRemoval, regionId));
  else yield* call(removeFromDevice);
  const { cartList } = yield* select((state) => state.cart);
  yield* setCart(toCartState(removeFromCartList(cartList, applyRemoval)));
  yield* put({ type: 'cart/getUserCart' });
}

const initialCart: CartState = {
  cartCount: 0,
  cartList: [],
  isStale: false,
  validItemsGroup: [],
  invalidItemsGroup: [],
  cartCoupon: {},
  idGiftsMap: {},
  idDepreciateMap: {},
};

export const cart = createModel({
  namespace: 'cart',
  state: initialCart,
  reducers: {
    success: (state, { payload }) => ({ ...state, ...payload }),
    clear: () => initialCart,
  },
  effects: {
    *getUserCart() {
      try {
        const response = yield* loadCart();
        if (!response) return yield* put({ type: 'cart/clear' });
        const { cartList } = yield* select((state) => state.cart);
        yield* setCart({ ...toCartState(withStructuralSharing(cartList, response)), isStale: false });
      } catch (failure) {
        yield* setCart({ isStale: true });
        throw failure;
      }
      yield* put({ type: 'cart/getGiftsMap' });
    },

    *resync() {
      yield* setCart({ isStale: true });
      try {
        yield* setCart({ cartCount: yield* call(service.getCartCount) });
      } catch (failure) {
        // The user has already seen an error for the change itself.
        markAsReported(failure);
        throw failure;
      }
      yield* put({ type: 'cart/getUserCart' });
    },

    *getGiftsMap() {
      const regionId = yield* selectRegionId();
      const { cartList } = yield* select((state) => state.cart);
      const choices = yield* call(loadGiftChoices, getCartLines(cartList), regionId);
      const { idGiftsMap } = yield* select((state) => state.cart);
      yield* setCart({
        idGiftsMap: withStructuralSharing(idGiftsMap, keepSelectedGifts(idGiftsMap, choices)),
      });
      eventBus.trigger('getGiftsFinished', undefined);
    },

    *onSelectGift({ payload: { itemSkuId, giftSkuId } }) {
      const { idGiftsMap } = yield* select((state) => state.cart);
      const choice = idGiftsMap[itemSkuId];
      if (!choice) return;
      const selectedGift = choice.giftSkus.find(({ skuId }) => sameId(skuId, giftSkuId));
      yield* setCart({ idGiftsMap: { ...idGiftsMap, [itemSkuId]: { ...choice, selectedGift } } });
    },

    *onDeleteRelation({ payload: { skuId, valueAddSkuId } }) {
      const isRemovedRelation = (one: ValueAddRelation) =>
        one.valueAddQuantity > 0 && sameId(one.valueAddSkuId, valueAddSkuId);
      yield* removeAndReload({
        removeFromAccount: () => service.deleteRelation(skuId, valueAddSkuId),
        removeFromDevice: () => removeOfflineRelation(skuId, valueAddSkuId),
        applyRemoval(line) {
          const { valueAddRelations = [] } = line;
          if (!sameId(line.cartItem.skuId, skuId) || !valueAddRelations.some(isRemovedRelation)) return line;
          return { ...line, valueAddRelations: valueAddRelations.filter((one) => !isRemovedRelation(one)) };
        },
      });
    },

    *getCartCount() {
      if (yield* isLoggedIn()) return yield* setCart({ cartCount: yield* call(service.getCartCount) });
      const offlineCart = yield* call(readOfflineCart);
      const quantities = offlineCart?.cartItems.map(({ quantity }) => quantity) ?? [];
      yield* setCart({ cartCount: quantities.reduce((sum, quantity) => sum + quantity, 0) });
    },

    *getCartCoupon() {
      if (!(yield* isLoggedIn())) return;
      const response = yield* call(service.getCartCoupon);
      const { cartCoupon } = yield* select((state) => state.cart);
      yield* setCart({ cartCoupon: withStructuralSharing(cartCoupon, response ?? {}) });
    },

    *addCartSendCoupons({ params }) {
      if (!(yield* isLoggedIn())) return null;
      // Don't report errors. The item was added, and the user might think that it wasn't.
      return yield* call(() => service.addCartSendCoupons(params).catch(() => null));
    },

    *addCart({ payload: { params, keepRelations = false } }) {
      if (yield* isLoggedIn()) {
        const addressId = yield* selectRegionId();
        const before = yield* select((state) => state.cart);
        const isAdded = yield* changeAccountCart(() =>
          verifyOnServer(
            () => service.addCart({ ...params, addressId }).then(() => true),
            () => wasAddedToCart(params, before, addressId),
          ),
        );
        if (!isAdded) {
          Toast.info(NETWORK_ERROR_MESSAGE);
          return false;
        }
      } else if (!(yield* call(addToOfflineCart, params, keepRelations))) {
        Toast.info('您的购买数量超出限购数量');
        return false;
      }
      yield* setCart({ isStale: true });
      yield* restartLoad({ type: 'cart/getUserCart' });
      yield* refreshInBackground({ type: 'cart/getCartCount' });
      return true;
    },

    *deleteCart({ payload: { skuIds } }) {
      const removedIds = skuIds.split(',');
      yield* removeAndReload({
        removeFromAccount: () => service.deleteCart(skuIds),
        removeFromDevice: () => removeFromOfflineCart(removedIds),
        applyRemoval: (line) => (removedIds.includes(getLineId(line)) ? undefined : line),
      });
      yield* refreshInBackground({ type: 'cart/getCartCount' });
      yield* refreshInBackground({ type: 'cart/getCartCoupon' });
    },

    *receiveCoupon({ payload: { couponId } }) {
      yield* call(receiveCoupon, couponId);
      const { shopCoupons, itemCoupons } = (yield* select((state) => state.cart)).cartCoupon;
      const received = (coupons?: ClaimableCoupon[]) =>
        coupons?.map((coupon) =>
          sameId(coupon.promotion.id, couponId) ? { ...coupon, hasReceived: true } : coupon,
        );
      yield* setCart({
        cartCoupon: { shopCoupons: received(shopCoupons), itemCoupons: received(itemCoupons) },
      });
    },

    *syncOfflineCart() {
      const regionId = yield* selectRegionId();
      const { userId } = yield* select(({ user }) => user);
      const isMerged = yield* call(mergeGuestCart, {
        userId,
        fetchQuantities: async () => getQuantities(await fetchCart(regionId)),
        send: (offlineCart) => service.syncOfflineCart(offlineCart, regionId),
      });
      if (isMerged === undefined) return;
      yield* cancelIfAccountChanged();
      yield* put({ type: 'cart/getCartCount' });
      yield* put({ type: 'cart/getCartCoupon' });
      if (isMerged) Toast.info('合并购物车成功');
    },
  },
  leadingByKey: { addCart: ({ payload }) => payload.params.skuId },
  latest: ['getUserCart', 'resync', 'getGiftsMap', 'getCartCount', 'getCartCoupon'],
  retryUntilLoaded: ['getCartCount', 'resync', 'getGiftsMap', 'getCartCoupon'],
});
