import { type Id, sameId } from 'app/core/id';
import { unlessRunningInOtherTab } from 'app/core/storage/otherTabs';
import { CancelledError } from 'app/core/store/action';
import { createOrigin, type EffectOrigin, isStale } from 'app/core/store/effectOrigin';
import type { ClaimedLine, OfflineCart } from 'app/domain/cart';
import { changeOfflineCart, readOfflineCart } from '../offlineCart';
import { requestWithoutUnknownLines } from './requestWithoutUnknownLines';

/** Number of pieces in a cart, by variant ID. */
export type Quantities = Record<string, number>;

const getClaims = async (userId: Id) => (await readOfflineCart())?.claims?.[userId] ?? [];

const updateClaims = (userId: Id, change: (lines: ClaimedLine[]) => ClaimedLine[]) =>
  changeOfflineCart((cart) => ({
    ...cart,
    claims: { ...cart.claims, [userId]: change(cart.claims?.[userId] ?? []) },
  }));

/**
 * Assigns the lines of the guest cart to this account. From then on no other user gets them, even if their upload
 * fails.
 */
const claimGuestLines = (userId: Id) =>
  changeOfflineCart(({ cartItems, claims, ...cart }) => {
    const isReplaced = (claim: ClaimedLine) => cartItems.some(({ skuId }) => sameId(skuId, claim.skuId));
    const previousClaims = claims?.[userId]?.filter((claim) => !isReplaced(claim)) ?? [];
    return { ...cart, cartItems: [], claims: { ...claims, [userId]: [...previousClaims, ...cartItems] } };
  });

/**
 * Removes claims (guest lines that are assigned to this account) whose upload succeeded although the response was lost.
 * Call this with every cart that is loaded. Otherwise a line that the user has deleted since would be uploaded again.
 */
export async function removeArrivedClaims(userId: Id, quantities: Quantities) {
  const isMissing = ({ skuId, held = Number.POSITIVE_INFINITY }: ClaimedLine) =>
    (quantities[skuId] ?? 0) <= held;
  if ((await getClaims(userId)).length > 0) await updateClaims(userId, (lines) => lines.filter(isMissing));
}

interface MergeOptions {
  userId: Id;
  /** Loads the quantities that are in the account's cart now. */
  fetchQuantities: () => Promise<Quantities>;
  /** Uploads lines. Resolves to whether the server accepted them. */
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
  const responses = await requestWithoutUnknownLines({ ...cart, cartItems }, async (part) => {
    // Stop if the user has changed. Otherwise someone else would get these lines.
    if (isStale(origin)) throw new CancelledError();
    return send(part);
  });
  const isAccepted = responses.every(Boolean);
  if (isAccepted) await updateClaims(userId, () => []);
  return isAccepted && responses.length > 0;
}

const pendingMerges = new Map<string, Promise<unknown>>();

/**
 * Adds the lines of the guest cart to the account's cart, see README.md. Resolves to undefined if there is nothing to
 * add. Only one merge per account runs at a time, even in several browser tabs.
 */
export function mergeGuestCart(options: MergeOptions): Promise<boolean | undefined> {
  const origin = createOrigin();
  const name = `cart of ${options.userId}`;
  const run = () => unlessRunningInOtherTab(name, () => mergeClaims(options, origin));
  const result = (pendingMerges.get(name) ?? Promise.resolve()).then(run);
  const settled = result.catch(() => {});
  pendingMerges.set(name, settled);
  return result;
}
