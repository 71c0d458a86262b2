import { formatPrice } from 'app/core/format/money';
import type { PointsExchangeEntry, PointsSku } from 'app/domain/exchange';

/** The variant that stands for an item: the last one that the mall has marked, else the first. */
export const getDisplayedSku = ({ skuWithStocks = [] }: PointsExchangeEntry): PointsSku | undefined =>
  (skuWithStocks.findLast(({ sku }) => sku.extra?.isDefaultSku === '1') ?? skuWithStocks[0])?.sku;

/** What the goods cost elsewhere; nothing where that isn't known. */
export const formatMarketPrice = ({ extraPrice, extra }: PointsSku) =>
  extraPrice?.originPrice
    ? `${extra?.originPriceName || '市场价'}: ${formatPrice(extraPrice.originPrice)}`
    : '';
