import { formatPrice } from 'app/core/format/money';
import type { PointsExchangeEntry, PointsSku } from 'app/domain/exchange';

/** Returns the variant to show for an item: the last one that is marked as default, or the first one as a fallback. */
export const getDisplayedSku = ({ skuWithStocks = [] }: PointsExchangeEntry): PointsSku | undefined =>
  (skuWithStocks.findLast(({ sku }) => sku.extra?.isDefaultSku === '1') ?? skuWithStocks[0])?.sku;

/** Returns the regular price in money, with its label. Returns an empty string if it is unknown. */
export const formatMarketPrice = ({ extraPrice, extra }: PointsSku) =>
  extraPrice?.originPrice
    ? `${extra?.originPriceName || '市场价'}: ${formatPrice(extraPrice.originPrice)}`
    : '';
