import type { CartLine, CartShop, ValueAddRelation } from 'app/domain/cart';
import type { SkuIdAndQuantity } from 'app/domain/checkout';
import type { SkuAttribute } from 'app/domain/item';
import { findSkuEntry } from 'app/domain/promotion/skuEntries';

/** Variant IDs of the selected cart lines. */
export type Selection = ReadonlySet<string>;

export const getLineId = ({ cartItem }: CartLine) => String(cartItem.skuId);
export const isOutOfStock = ({ sku }: CartLine) => (sku.stockQuantity ?? 0) <= 0;
const isSaleable = ({ sku }: CartLine) => sku.status === 1;

/** The lines that can be ordered now: on sale and in stock. */
export const getCanBuyItem = (lines: CartLine[]) =>
  lines.filter((line) => isSaleable(line) && !isOutOfStock(line));

/** The services that the user has selected; the others are only offered. */
export const getSelectedServices = (relations: ValueAddRelation[] = []) =>
  relations.filter(({ valueAddQuantity }) => valueAddQuantity > 0);

const getLinePrice = ({ sku, cartItem, valueAddRelations }: CartLine) =>
  getSelectedServices(valueAddRelations).reduce(
    (sum, { valueAddSkuPrice }) => sum + valueAddSkuPrice,
    sku.price,
  ) * cartItem.quantity;

/** Total of the selected lines including their services, in fen. */
export const getTotalPrice = (lines: CartLine[], selected: Selection) =>
  lines.filter((line) => selected.has(getLineId(line))).reduce((sum, line) => sum + getLinePrice(line), 0);

/** Params for opening the checkout with the selected lines. */
export const getOrderParams = (cartList: CartShop[], selected: Selection): SkuIdAndQuantity[] =>
  cartList
    .flatMap(({ promotionGroups }) => promotionGroups ?? [])
    .flatMap(({ cartItems }) => cartItems ?? [])
    .filter((line) => selected.has(getLineId(line)))
    .map(({ cartItem: { skuId, quantity }, valueAddRelations }) => {
      const services = getSelectedServices(valueAddRelations).map(({ valueAddSkuId }) => ({
        valueAddSkuId,
        valueAddQuantity: quantity,
      }));
      return { skuId, quantity, ...(services.length > 0 && { valueAddRelations: services }) };
    });

export const getAttrsText = (attributes: SkuAttribute[] = []) =>
  attributes.map(({ attrVal }) => attrVal).join(',');

/** The highest quantity of a line in one order, limited by stock, promotions and `purchaseLimit` (0: no limit). */
export function getMaxQuantity({ sku, skuPromotions = [] }: CartLine, purchaseLimit: number): number {
  const perOrder = skuPromotions
    .map(({ behaviorParams }) => findSkuEntry(behaviorParams?.skusWithDiscount, sku.id)?.quantityPerOrder)
    .filter(Boolean)
    .at(-1);
  return Math.min(
    sku.stockQuantity,
    purchaseLimit || Number.POSITIVE_INFINITY,
    perOrder ?? sku.stockQuantity,
  );
}
