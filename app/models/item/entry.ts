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

/** What an opening screen shows of an item before the item's own data arrive. */
export type PreloadedItem = Partial<Omit<ItemEntry, 'key' | 'itemId' | 'item'>> & {
  item?: Partial<ItemForView>;
};

/** The state of one open item screen. */
export interface ItemEntry extends CurrentChoice {
  /** The screen's route key. */
  key: string;
  itemId: Id;
  item: ItemForView;
  /** What is said of the delivery to the region. */
  deliveryDesc?: { desc?: string };
  /** The region that the item was loaded for. Undefined until it has loaded; see `isDownloaded`. */
  regionId?: Id;
  selectedSku: Sku | null;
  promotions: ItemPromotions;
  diffTime: number;
  /** Coupons that the item's promotions give back. */
  couponsInfo: ClaimableCoupon[];
  /** Coupons for a booking. */
  orderCoupon: ClaimableCoupon[];
  matchItemData: Partial<FreemixPromotion>;
  itemGifts: GiftItems;
  extensionList: ValueAddedOffer[][];
  videoInfo: ItemVideoInfo;
  advertisement: ItemAdvert;
  recommendations: CatalogItem[];
  commentsList: Paging<CommentRow>;
  commentsInfo: CommentSummary;
  commentBest: Partial<CommentRow>;
  commentsTagsList: CommentTag[];
  /** True for points items. */
  isArbitrage: boolean;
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
 * The server leaves out what holds nothing, says null or answers something else altogether: whoever draws a list gets
 * a list.
 */
export const replaceInvalidFields = <Fields extends object>(
  empty: object,
  given: Fields | null | undefined,
): Fields =>
  Object.fromEntries(
    Object.entries(given ?? {}).map(([name, value]) => {
      const instead = (empty as Record<string, unknown>)[name];
      return [name, instead == null || hasSameType(value, instead) ? value : instead];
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

/** Whether the item's own data have arrived; until then the entry holds at most what the previous screen knew of it. */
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
