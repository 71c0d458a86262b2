import type { BackendState } from '../../state';
import { countOrdered } from '../orders/orderedQuantities';
import type { Region } from '../regions';
import { type CatalogItem, canDeliverTo, type Goods, type Sku } from './catalog';

/** Returns the variant with its current stock in this region, which is 0 if it can't be delivered there. */
export const getRegionalSku = (state: BackendState, goods: Goods, sku: Sku, region: Region[]): Sku => ({
  ...sku,
  stockQuantity: canDeliverTo(goods, region)
    ? Math.max(0, sku.stockQuantity - countOrdered(state, ({ skuId }) => skuId === sku.id))
    : 0,
});

export function getRegionalItem(state: BackendState, goods: Goods, region: Region[]): CatalogItem {
  const skus = goods.skus.map((sku) => getRegionalSku(state, goods, sku, region));
  return { ...goods.item, stockQuantity: skus.reduce((sum, { stockQuantity }) => sum + stockQuantity, 0) };
}
