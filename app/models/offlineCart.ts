import { channel } from 'app/core/edition';
import { type Id, sameId } from 'app/core/id';
import { changeStore, getStore } from 'app/core/storage/deviceStore';
import type { CartChange, GuestCartLine, OfflineCart } from 'app/domain/cart';

/** A value of another form under the same name is from an earlier edition and counts as no cart. */
const validateCart = (stored: OfflineCart | '') =>
  stored && Array.isArray(stored.cartItems) ? stored : undefined;

export const readOfflineCart = async () => validateCart(await getStore<OfflineCart>('offlineCart'));

export const changeOfflineCart = (edit: (cart: OfflineCart) => OfflineCart) =>
  changeStore<OfflineCart>('offlineCart', (stored) => {
    const cart = edit(validateCart(stored) ?? { cartItems: [], channel });
    const lines = [cart.cartItems, ...Object.values(cart.claims ?? {})].flat();
    return lines.length > 0 ? cart : '';
  });

const changeLines = (change: (lines: GuestCartLine[]) => GuestCartLine[]) =>
  changeOfflineCart((cart) => ({ ...cart, cartItems: change(cart.cartItems) }));

function applyChange(line: GuestCartLine, change: CartChange, keepRelations: boolean): GuestCartLine {
  const quantity = Math.max(1, line.quantity + change.quantity);
  const chosen = change.valueAddRelations?.length && !keepRelations ? change : line;
  return {
    ...line,
    quantity,
    valueAddRelations: chosen.valueAddRelations?.map((relation) => ({
      ...relation,
      valueAddQuantity: quantity,
    })),
  };
}

/** Without a configured limit a guest's quantity is bound by nothing here; the server has the last word. */
const isOverLimit = (
  { quantity }: GuestCartLine,
  { purchaseLimitQuantity, stockQuantity, ...change }: CartChange,
) =>
  change.quantity !== 0 &&
  !!purchaseLimitQuantity &&
  quantity > Math.min(purchaseLimitQuantity, stockQuantity ?? Number.POSITIVE_INFINITY);

/** Answers whether the addition was taken: a known line may not grow over its limit. */
export async function addToOfflineCart(change: CartChange, keepRelations: boolean): Promise<boolean> {
  let isAccepted = true;
  await changeLines((lines) => {
    const existingLine = lines.find(({ skuId }) => sameId(skuId, change.skuId));
    if (!existingLine) return [...lines, { shopId: 1, ...change }];
    const line = applyChange(existingLine, change, keepRelations);
    isAccepted = !isOverLimit(line, change);
    return isAccepted ? lines.map((other) => (other === existingLine ? line : other)) : lines;
  });
  return isAccepted;
}

export const removeFromOfflineCart = (skuIds: Id[]) =>
  changeLines((lines) => lines.filter((line) => !skuIds.some((skuId) => sameId(skuId, line.skuId))));

export const removeOfflineRelation = (skuId: Id, valueAddSkuId: Id) =>
  changeLines((lines) =>
    lines.map((line) =>
      sameId(line.skuId, skuId)
        ? {
            ...line,
            valueAddRelations: line.valueAddRelations?.filter(
              (relation) => !sameId(relation.valueAddSkuId, valueAddSkuId),
            ),
          }
        : line,
    ),
  );
