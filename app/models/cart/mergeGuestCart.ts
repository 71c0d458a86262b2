import { type Id, sameId } from 'app/core/id';
import { unlessRunningInOtherTab } from 'app/core/storage/otherTabs';
import { createOrigin, type EffectOrigin, isStale } from 'app/core/store/account';
import { CancelledError } from 'app/core/store/action';
import type { ClaimedLine, OfflineCart } from 'app/domain/cart';
import { changeOfflineCart, readOfflineCart } from '../offlineCart';
import { requestKnownLines } from './requestKnownLines';

/** How many pieces of each SKU an account's cart holds. */
export type Quantities = Record<string, number>;

const getClaims = async (userId: Id) => (await readOfflineCart())?.claims?.[userId] ?? [];

const updateClaims = (userId: Id, change: (lines: ClaimedLine[]) => ClaimedLine[]) =>
  changeOfflineCart((cart) => ({
    ...cart,
    claims: { ...cart.claims, [userId]: change(cart.claims?.[userId] ?? []) },
  }));

/** From now on what the guest has chosen is the account's, whatever happens to it on its way there. */
const claimGuestLines = (userId: Id) =>
  changeOfflineCart(({ cartItems, claims, ...cart }) => {
    const isReplaced = (previousClaims: ClaimedLine) =>
      cartItems.some(({ skuId }) => sameId(skuId, previousClaims.skuId));
    const previousClaims = claims?.[userId]?.filter((line) => !isReplaced(line)) ?? [];
    return { ...cart, cartItems: [], claims: { ...claims, [userId]: [...previousClaims, ...cartItems] } };
  });

/** To be called with each cart that an account sees: what arrived there unheard isn't sent again, also once it is deleted. */
export async function removeArrivedClaims(userId: Id, quantities: Quantities) {
  const isMissing = ({ skuId, held = Number.POSITIVE_INFINITY }: ClaimedLine) =>
    (quantities[skuId] ?? 0) <= held;
  if ((await getClaims(userId)).length > 0) await updateClaims(userId, (lines) => lines.filter(isMissing));
}

interface MergeOptions {
  userId: Id;
  /** Tells what the account's cart holds now. */
  fetchQuantities: () => Promise<Quantities>;
  /** Answers whether the mall has taken it. */
  send: (cart: OfflineCart) => Promise<boolean>;
}

async function mergeClaims(
  { userId, fetchQuantities, send }: MergeOptions,
  origin: EffectOrigin,
): Promise<boolean | undefined> {
  if (isStale(origin)) return undefined;
  await claimGuestLines(userId);
  if ((await getClaims(userId)).length === 0) return undefined;
  const quantities = await fetchQuantities();
  if (isStale(origin)) return undefined;
  await removeArrivedClaims(userId, quantities);
  await updateClaims(userId, (lines) =>
    lines.map((line) => ({ ...line, held: quantities[line.skuId] ?? 0 })),
  );
  const cart = await readOfflineCart();
  const cartItems = (await getClaims(userId)).map(({ held, ...line }) => line);
  if (!cart || cartItems.length === 0) return undefined;
  const responses = await requestKnownLines({ ...cart, cartItems }, async (part) => {
    // Whoever has logged in meanwhile would get it.
    if (isStale(origin)) throw new CancelledError();
    return send(part);
  });
  const isAccepted = responses.every(Boolean);
  if (isAccepted) await updateClaims(userId, () => []);
  return isAccepted && responses.length > 0;
}

const pendingMerges = new Map<string, Promise<unknown>>();

/**
 * Brings what a guest has chosen into the cart of the account that is logged in now; answers nothing when there is
 * nothing to bring. An account has one merge at a time, and waits for that of no other. The device knows what is on its
 * way, in case no answer comes or the app ends before.
 */
export function mergeGuestCart(options: MergeOptions): Promise<boolean | undefined> {
  const origin = createOrigin();
  const name = `cart of ${options.userId}`;
  const run = () => unlessRunningInOtherTab(name, () => mergeClaims(options, origin));
  const result = (pendingMerges.get(name) ?? Promise.resolve()).then(run);
  const end = result.catch(() => {});
  pendingMerges.set(name, end);
  return result;
}
