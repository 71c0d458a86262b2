import { channel } from 'app/core/edition';
import { type Id, sameId } from 'app/core/id';
import { changeStore, getStore } from 'app/core/storage/deviceStore';
import type { CartChange, GuestCartLine, OfflineCart } from 'app/domain/cart';

/** Returns undefined if the cart is missing, or if an earlier version of the app stored it in another format. */
const validateCart = (stored: OfflineCart | '') =>
  stored && Array.isArray(stored.cartItems) ? stored : undefined;

/** Loads the cart of a guest from the device's storage. Resolves to undefined if there is none. */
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
  const changeOrLine = change.valueAddRelations?.length && !keepRelations ? change : line;
  return {
    ...line,
    quantity,
    valueAddRelations: changeOrLine.valueAddRelations?.map((relation) => ({
      ...relation,
      valueAddQuantity: quantity,
    })),
  };
}

/** Guests have no quantity limit unless one is configured. The server checks the quantity again at checkout. */
const isOverLimit = (
  { quantity }: GuestCartLine,
  { purchaseLimitQuantity, stockQuantity, ...change }: CartChange,
) =>
  change.quantity !== 0 &&
  !!purchaseLimitQuantity &&
  quantity > Math.min(purchaseLimitQuantity, stockQuantity ?? Number.POSITIVE_INFINITY);

/** Adds an item to the guest cart. Resolves to false if this would exceed the limit of an existing line. */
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
