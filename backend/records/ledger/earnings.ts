import { PromotionType } from 'app/records/promotion/promotionTypes';
import type { MallState } from '../../state';
import { OWN_SHOP, skuById } from '../catalogue';
import { monthOf, payoutOf } from '../months';
import { isEmployee, type Person } from '../people';
import { ratesOf } from '../rates';
import { DAY } from '../seeded';
import { paidFeeOf } from './amounts';
import { gradeAt, salesByMonth } from './grades';
import type { Line, Order } from './order';
import { isVoid, type Progress, progressOf } from './progress';
import { keptOf, ownPartOf, type Rest } from './refundable';

/** Why somebody earns: their own sale, that of their promoter, as that promoter, goods of their own, a new member. */
export type Part = 'own' | 'contribution' | 'promoter' | 'goods' | 'reward';

/** 1 not paid in full, 2 may still go back, 3 due, 4 paid out; 0 went back before it was. */
export type EarningStatus = 0 | 1 | 2 | 3 | 4;

export interface Earning {
  personId: number;
  part: Part;
  order: Order;
  /** Missing for a new member's first order. */
  line?: Line;
  /** Hundredths of a percent. */
  rate: number;
  /** Of what the buyer keeps. */
  amount: number;
  /** What went back with the goods. */
  takenBack: number;
  /** The shop that pays it in place of the maker. */
  payerId?: number;
  status: EarningStatus;
  /** When after-sales end, or will if nothing goes back: the earning belongs to that month. */
  endsAt?: number;
}

/** For a new member's first order of at least so much. */
export const MEMBER_REWARD = { minPrice: 10_000, reward: 2000 };

const WHOLE = 10_000;
const AFTER_SALES_LAST = 30 * DAY;

interface Stage {
  status: EarningStatus;
  endsAt?: number;
}

function stageOf(state: MallState, { paidAt, receivedAt, settledAt }: Progress): Stage {
  if (!paidAt) return { status: 1 };
  if (!receivedAt) return { status: 2 };
  if (!settledAt) return { status: 2, endsAt: Math.max(receivedAt + AFTER_SALES_LAST, state.now()) };
  return { status: state.now() < payoutOf(monthOf(settledAt)) ? 3 : 4, endsAt: settledAt };
}

interface Claim extends Pick<Earning, 'personId' | 'part' | 'rate' | 'payerId'> {}

const ownerOf = ({ people }: MallState, { shopId }: Order): Person | undefined =>
  shopId === OWN_SHOP ? undefined : people.find(({ extra }) => extra.o2oShopId === String(shopId));

/** The seller whom a promoter belonged to on that day. */
const masterOf = ({ book }: MallState, promoterId: number, at: number) =>
  book.ties.find(
    (tie) =>
      tie.promoterId === promoterId &&
      tie.accepted !== undefined &&
      tie.accepted <= at &&
      !(tie.ended && tie.ended <= at),
  )?.ownerId;

/** Staff prices leave nothing to earn. */
const isForStaff = ({ campaigns }: MallState, { promotionId }: Line) =>
  campaigns.some(
    ({ promotion }) => promotion.id === promotionId && promotion.type === PromotionType.staffPurchase,
  );

/** Who earns what from a line, and from whom. */
function claimsOn(state: MallState, order: Order, line: Line, sales: Map<string, number>): Claim[] {
  const { goods } = skuById(state.catalogue, line.skuId);
  const rates = ratesOf(goods);
  const owner = ownerOf(state, order);
  const referer = state.people.find(({ id }) => id === order.refererId);
  const masterId = referer && masterOf(state, referer.id, order.at);
  const isOwnGoods = Boolean(owner && line.isByStore);
  const claims: Claim[] = isOwnGoods && owner ? [{ personId: owner.id, part: 'goods', rate: WHOLE }] : [];
  if (isForStaff(state, line)) return claims;
  if (referer && masterId) {
    const grade = gradeAt(state, sales, referer.id, order.at);
    const payerId = isOwnGoods ? owner?.id : undefined;
    claims.push({ personId: referer.id, part: 'promoter', rate: rates.promoter[grade - 1], payerId });
    if (!isOwnGoods) claims.push({ personId: masterId, part: 'contribution', rate: rates.contribution });
    return claims;
  }
  const seller = owner ?? (referer && isEmployee(referer) ? referer : undefined);
  if (seller && !isOwnGoods) claims.push({ personId: seller.id, part: 'own', rate: rates.own });
  return claims;
}

const share = (fee: number, rate: number) => Math.floor((fee * rate) / WHOLE);

/** What a line earns at this rate while so much of the order is left. */
export const earnedOn = (order: Order, line: Line, rests: Map<number, Rest>, rate: number) =>
  share(ownPartOf(order, line, rests), rate);

function earningsFrom(state: MallState, order: Order, sales: Map<string, number>): Earning[] {
  const progress = progressOf(state, order);
  if (isVoid(state, order, progress) || !(progress.paidAt ?? progress.depositPaidAt)) return [];
  const stage = stageOf(state, progress);
  const kept = keptOf(state, order);
  return order.lines
    .filter(({ belongsTo }) => !belongsTo)
    .flatMap((line) =>
      claimsOn(state, order, line, sales).map((claim) => {
        const amount = earnedOn(order, line, kept, claim.rate);
        const takenBack = share(paidFeeOf(line), claim.rate) - amount;
        const isGone = !amount && takenBack > 0;
        return { ...claim, order, line, amount, takenBack, ...stage, ...(isGone && { status: 0 as const }) };
      }),
    );
}

/** The first order of a new member that was large enough; once it goes back, so does the reward. */
function rewardFor(state: MallState, member: Person): Earning[] {
  const { id, invitedBy } = member;
  if (!invitedBy) return [];
  const paid = (order: Order) => order.lines.reduce((sum, line) => sum + paidFeeOf(line), 0);
  const [first] = state.book.orders
    .filter((order) => order.buyerId === id && paid(order) >= MEMBER_REWARD.minPrice)
    .filter((order) => progressOf(state, order).paidAt)
    .sort((one, other) => one.at - other.at);
  if (!first) return [];
  const keptFee = [...keptOf(state, first).values()].reduce((sum, { fee }) => sum + fee, 0);
  const isKept = keptFee >= MEMBER_REWARD.minPrice;
  const stage = stageOf(state, progressOf(state, first));
  return [
    {
      personId: invitedBy,
      part: 'reward',
      order: first,
      rate: 0,
      amount: isKept ? MEMBER_REWARD.reward : 0,
      takenBack: isKept ? 0 : MEMBER_REWARD.reward,
      ...stage,
      ...(!isKept && { status: 0 as const }),
    },
  ];
}

/** All that anybody earned, line by line: every total is a sum of these. */
export function earningsOfAll(state: MallState): Earning[] {
  const sales = salesByMonth(state);
  return [
    ...state.book.orders
      .filter((order) => order.refererId || order.shopId !== OWN_SHOP)
      .flatMap((order) => earningsFrom(state, order, sales)),
    ...state.people.flatMap((person) => rewardFor(state, person)),
  ];
}

export const earningsOf = (state: MallState, personId: number) =>
  earningsOfAll(state).filter((earning) => earning.personId === personId);
