import type { Id } from 'app/core/id';
import { hasSameType } from 'app/core/parse';
import type { ClaimableCoupon } from 'app/domain/coupon';
import type { GiftItems } from 'app/domain/gift';
import type {
  CatalogItem,
  ItemAdvert,
  ItemForView,
  ItemVideoInfo,
  Sku,
  ValueAddedOffer,
} from 'app/domain/item';
import type { CurrentChoice } from 'app/domain/item/choice';
import type { Paging } from 'app/domain/paging';
import type { FreemixPromotion, ItemPromotions } from 'app/domain/promotion';
import type { CommentRow, CommentSummary, CommentTag } from 'app/domain/review';

/** Data that the previous screen already has, such as name and image. It is shown until the item has loaded. */
export type PreloadedItem = Partial<Omit<ItemEntry, 'key' | 'itemId' | 'item'>> & {
  item?: Partial<ItemForView>;
};

/** State of an open item screen. */
export interface ItemEntry extends CurrentChoice {
  /** Route key of the screen. */
  key: string;
  itemId: Id;
  item: ItemForView;
  /** Text about the delivery costs to the selected region. */
  deliveryDesc?: { desc?: string };
  /** The region that the item was loaded for. Undefined until it has loaded; see `isLoaded`. */
  regionId?: Id;
  selectedSku: Sku | null;
  promotions: ItemPromotions;
  /** Clock offset for countdowns, see `getDiffTime`. */
  diffTime: number;
  /** Coupons that the buyer gets back because of a promotion. */
  couponsInfo: ClaimableCoupon[];
  /** Coupons that the user gets for booking the item. */
  orderCoupon: ClaimableCoupon[];
  /** The bundle that contains the item. */
  matchItemData: Partial<FreemixPromotion>;
  itemGifts: GiftItems;
  /** Value-added services of the selected variant. */
  extensionList: ValueAddedOffer[][];
  videoInfo: ItemVideoInfo;
  advertisement: ItemAdvert;
  recommendations: CatalogItem[];
  commentsList: Paging<CommentRow>;
  commentsInfo: CommentSummary;
  commentBest: Partial<CommentRow>;
  commentsTagsList: CommentTag[];
  /** Whether the item is paid for with points. */
  isArbitrage: boolean;
  /** Whether the item failed to load. `getItemMsg` is the server's reason, if it has one for the user. */
  getItemError: boolean;
  getItemMsg?: string;
}

export const emptyPromotions: ItemPromotions = {
  gitftPromotion: {},
  itemCoupons: [],
  shopCoupons: [],
  shopPromotions: [],
  skuPromotions: [],
  skuPricesByDefaultPromotion: [],
  warmupSkuPromotion: null,
};

const emptyItem: ItemForView = {
  item: {},
  skus: [],
  itemDetail: {},
  imageInfos: [],
  groupedSkuAttrs: [],
  groupedOtherAttributes: [],
};

/**
 * The server omits empty fields, sends null, or sometimes a value of another type. Replaces these with the empty value,
 * so that components can rely on the type.
 */
export const replaceInvalidFields = <Fields extends object>(
  empty: object,
  given: Fields | null | undefined,
): Fields =>
  Object.fromEntries(
    Object.entries(given ?? {}).map(([name, value]) => {
      const emptyValue = (empty as Record<string, unknown>)[name];
      return [name, emptyValue == null || hasSameType(value, emptyValue) ? value : emptyValue];
    }),
  ) as Fields;

export const completeItem = (given: Partial<ItemForView>) => ({
  ...emptyItem,
  ...replaceInvalidFields(emptyItem, given),
});
export function completePromotions(given: Partial<ItemPromotions>): ItemPromotions {
  const completed = { ...emptyPromotions, ...replaceInvalidFields(emptyPromotions, given) };
  return { ...completed, skuPromotions: completed.skuPromotions.filter(({ promotion }) => promotion) };
}

/** Whether the item has loaded. Before that, the entry contains at most the data of the previous screen. */
export const isLoaded = (entry: ItemEntry): entry is ItemEntry & { regionId: Id } =>
  entry.regionId !== undefined;

export const createItemEntry = (key: string, itemId: Id): ItemEntry => ({
  key,
  itemId,
  item: emptyItem,
  selectedSku: null,
  selectedQuantity: 1,
  currentPromotion: null,
  promotions: emptyPromotions,
  diffTime: 2000,
  couponsInfo: [],
  orderCoupon: [],
  matchItemData: {},
  itemGifts: {},
  extensionList: [],
  videoInfo: {},
  advertisement: {},
  recommendations: [],
  commentsList: { total: 0, data: [], empty: true },
  commentsInfo: {},
  commentBest: {},
  commentsTagsList: [],
  isArbitrage: false,
  getItemError: false,
});
