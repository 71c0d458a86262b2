import type { MallState } from '../state';
import { type CatalogItem, canDeliverTo, type Goods, type Sku } from './catalogue';
import { piecesTaken } from './ledger/taken';
import type { Region } from './regions';

/** The SKU as it is for sale in a region, with the pieces that are left now. */
export const skuIn = (state: MallState, goods: Goods, sku: Sku, region: Region[]): Sku => ({
  ...sku,
  stockQuantity: canDeliverTo(goods, region)
    ? Math.max(0, sku.stockQuantity - piecesTaken(state, ({ skuId }) => skuId === sku.id))
    : 0,
});

export function itemIn(state: MallState, goods: Goods, region: Region[]): CatalogItem {
  const skus = goods.skus.map((sku) => skuIn(state, goods, sku, region));
  return { ...goods.item, stockQuantity: skus.reduce((sum, { stockQuantity }) => sum + stockQuantity, 0) };
}
