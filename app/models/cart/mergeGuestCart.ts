import { type Id, sameId } from 'app/core/id';
import { unlessRunningInOtherTab } from 'app/core/storage/otherTabs';
import { type EffectOrigin, isStale, newOrigin } from 'app/core/store/account';
import { CancelledError } from 'app/core/store/action';
import type { ClaimedLine, OfflineCart } from 'app/records/cart';
import { changeOfflineCart, readOfflineCart } from '../offlineCart';
import { forKnownLines } from './forKnownLines';

/** How many pieces of each SKU an account's cart holds. */
export type Pieces = Record<string, number>;

const claimOf = async (userId: Id) => (await readOfflineCart())?.claims?.[userId] ?? [];

const changeClaim = (userId: Id, change: (lines: ClaimedLine[]) => ClaimedLine[]) =>
  changeOfflineCart((cart) => ({
    ...cart,
    claims: { ...cart.claims, [userId]: change(cart.claims?.[userId] ?? []) },
  }));

/** From now on what the guest has chosen is the account's, whatever happens to it on its way there. */
const claimFor = (userId: Id) =>
  changeOfflineCart(({ cartItems, claims, ...cart }) => {
    const isChosenAnew = (former: ClaimedLine) => cartItems.some(({ skuId }) => sameId(skuId, former.skuId));
    const former = claims?.[userId]?.filter((line) => !isChosenAnew(line)) ?? [];
    return { ...cart, cartItems: [], claims: { ...claims, [userId]: [...former, ...cartItems] } };
  });

/** To be called with each cart that an account sees: what arrived there unheard isn't sent again, also once it is deleted. */
export async function noteArrived(userId: Id, pieces: Pieces) {
  const isMissing = ({ skuId, held = Number.POSITIVE_INFINITY }: ClaimedLine) => (pieces[skuId] ?? 0) <= held;
  if ((await claimOf(userId)).length > 0) await changeClaim(userId, (lines) => lines.filter(isMissing));
}

interface Handover {
  userId: Id;
  /** Tells what the account's cart holds now. */
  look: () => Promise<Pieces>;
  /** Answers whether the mall has taken it. */
  send: (cart: OfflineCart) => Promise<boolean>;
}

async function merge({ userId, look, send }: Handover, origin: EffectOrigin): Promise<boolean | undefined> {
  if (isStale(origin)) return undefined;
  await claimFor(userId);
  if ((await claimOf(userId)).length === 0) return undefined;
  const pieces = await look();
  if (isStale(origin)) return undefined;
  await noteArrived(userId, pieces);
  await changeClaim(userId, (lines) => lines.map((line) => ({ ...line, held: pieces[line.skuId] ?? 0 })));
  const cart = await readOfflineCart();
  const cartItems = (await claimOf(userId)).map(({ held, ...line }) => line);
  if (!cart || cartItems.length === 0) return undefined;
  const answers = await forKnownLines({ ...cart, cartItems }, async (part) => {
    // Whoever has logged in meanwhile would get it.
    if (isStale(origin)) throw new CancelledError();
    return send(part);
  });
  const isTaken = answers.every(Boolean);
  if (isTaken) await changeClaim(userId, () => []);
  return isTaken && answers.length > 0;
}

const merges = new Map<string, Promise<unknown>>();

/**
 * Brings what a guest has chosen into the cart of the account that is logged in now; answers nothing when there is
 * nothing to bring. An account has one merge at a time, and waits for that of no other. The device knows what is on its
 * way, in case no answer comes or the app ends before.
 */
export function mergeGuestCart(handover: Handover): Promise<boolean | undefined> {
  const origin = newOrigin();
  const name = `cart of ${handover.userId}`;
  const run = () => unlessRunningInOtherTab(name, () => merge(handover, origin));
  const result = (merges.get(name) ?? Promise.resolve()).then(run);
  const end = result.catch(() => {});
  merges.set(name, end);
  return result;
}
