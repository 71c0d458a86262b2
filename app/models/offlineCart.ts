import { channel } from 'app/core/edition';
import { isLost } from 'app/core/http/unlessLost';
import { type Id, sameId } from 'app/core/id';
import { clearStore, getStore, setStore } from 'app/core/storage/store';
import type { CartChange, OfflineCart } from 'app/records/cart';

type OfflineLine = OfflineCart['cartItems'][number];

let lastChange: Promise<unknown> = Promise.resolve();

/** Changes of the guest cart happen one after the other: none is lost and none is sent twice. */
function inTurn<Result>(change: () => Promise<Result>): Promise<Result> {
  const result = lastChange.then(change);
  lastChange = result.catch(() => {});
  return result;
}

export const readOfflineCart = async () => (await getStore<OfflineCart>('offlineCart')) || undefined;

const changeLines = (change: (lines: OfflineLine[]) => OfflineLine[]) =>
  inTurn(async () => {
    const cart = await readOfflineCart();
    if (cart) await setStore('offlineCart', { ...cart, cartItems: change(cart.cartItems) });
  });

function changed(line: OfflineLine, change: CartChange, keepRelations: boolean): OfflineLine {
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
  { quantity }: OfflineLine,
  { purchaseLimitQuantity, stockQuantity, ...change }: CartChange,
) =>
  change.quantity !== 0 &&
  !!purchaseLimitQuantity &&
  quantity > Math.min(purchaseLimitQuantity, stockQuantity ?? Number.POSITIVE_INFINITY);

/** Answers whether the addition was taken: a known line may not grow over its limit. */
export const addToOfflineCart = (change: CartChange, keepRelations: boolean) =>
  inTurn(async () => {
    const cart = (await readOfflineCart()) ?? { cartItems: [], channel };
    const known = cart.cartItems.find(({ skuId }) => sameId(skuId, change.skuId));
    const line: OfflineLine = known ? changed(known, change, keepRelations) : { shopId: 1, ...change };
    if (known && isOverLimit(line, change)) return false;
    const cartItems = known
      ? cart.cartItems.map((other) => (other === known ? line : other))
      : [...cart.cartItems, line];
    await setStore('offlineCart', { ...cart, cartItems });
    return true;
  });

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

/** How many pieces of each SKU an account's cart holds. */
export type Pieces = Record<string, number>;

/** Strikes from what was sent whatever has arrived since, and what a guest has chosen anew in its place. */
function withoutArrived({ sent, ...cart }: OfflineCart, userId: Id, pieces: Pieces): OfflineCart {
  if (!sent || !sameId(sent.userId, userId)) return cart;
  const hasGrown = ({ skuId }: OfflineLine) => (pieces[skuId] ?? 0) > (sent.held[skuId] ?? 0);
  const isChosenAnew = ({ skuId }: OfflineLine) => cart.cartItems.some((line) => sameId(line.skuId, skuId));
  const cartItems = sent.cartItems.filter((line) => !hasGrown(line) && !isChosenAnew(line));
  return cartItems.length > 0 ? { ...cart, sent: { ...sent, cartItems } } : cart;
}

/** To be called with each cart that an account sees: what arrived there unheard isn't sent again, also once it is deleted. */
export const noteArrived = (userId: Id, pieces: Pieces) =>
  inTurn(async () => {
    const stored = await readOfflineCart();
    if (!stored?.sent) return;
    const cart = withoutArrived(stored, userId, pieces);
    // The next guest finds nothing of what the account's cart held.
    if (cart.sent || cart.cartItems.length > 0) await setStore('offlineCart', cart);
    else await clearStore('offlineCart');
  });

interface Handover {
  userId: Id;
  look: () => Promise<Pieces>;
  send: (cart: OfflineCart) => Promise<boolean>;
}

/**
 * Hands the guest cart over to an account; it is gone once it was taken. Answers nothing when there is none. The device
 * knows what is on its way, in case no answer comes or the app ends before.
 */
export const handOverOfflineCart = ({ userId, look, send }: Handover) =>
  inTurn(async () => {
    const stored = await readOfflineCart();
    if (!stored) return undefined;
    const held = await look();
    const cart = withoutArrived(stored, userId, held);
    const cartItems = [...(cart.sent?.cartItems ?? []), ...cart.cartItems];
    if (cartItems.length === 0) return void (await clearStore('offlineCart'));
    await setStore('offlineCart', { ...cart, cartItems: [], sent: { userId, cartItems, held } });
    try {
      const isTaken = await send({ ...cart, cartItems });
      await (isTaken ? clearStore('offlineCart') : setStore('offlineCart', cart));
      return isTaken;
    } catch (failure) {
      if (!isLost(failure)) await setStore('offlineCart', cart);
      throw failure;
    }
  });
