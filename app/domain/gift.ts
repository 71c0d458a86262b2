import type { CatalogItem, Sku, SkuAttribute } from './item';
import type { Promotion } from './promotion';

/** An item of a gift promotion, with the variants to choose from. */
export interface GiftItem {
  item?: Partial<CatalogItem>;
  skus?: { sku?: Partial<Sku>; giftInfo?: { receiveLimit?: number }; choosed?: boolean }[];
}

/** The gifts that come with an item. */
export interface GiftItems {
  promotion?: Pick<Promotion, 'id'>;
  giftItemsWithSkuWithGiftInfo?: GiftItem[];
}

/** A variant that the user can choose as a gift. */
export interface GiftSku {
  attrs?: SkuAttribute[];
  name?: string;
  mainImage?: string;
  listMainImage?: string;
  specification?: string;
  stockQuantity?: number;
  itemId?: number;
  skuId?: number;
  /** Number of pieces that come with the purchase. */
  receiveLimit?: number;
  promotionId?: number;
}

/** Returns one entry per variant of every gift item. */
export const genGiftSkus = ({ promotion, giftItemsWithSkuWithGiftInfo = [] }: GiftItems): GiftSku[] =>
  giftItemsWithSkuWithGiftInfo.flatMap(({ item, skus = [] }) =>
    skus.map(({ sku, giftInfo }) => ({
      attrs: sku?.attrs,
      name: sku?.name,
      mainImage: item?.mainImage,
      listMainImage: item?.listMainImage,
      specification: item?.specification,
      stockQuantity: sku?.stockQuantity,
      itemId: item?.id,
      skuId: sku?.id,
      receiveLimit: giftInfo?.receiveLimit,
      promotionId: promotion?.id,
    })),
  );
