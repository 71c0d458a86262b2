import { PromotionType } from 'app/domain/promotion/promotionTypes';
import type { BackendState } from '../../state';
import { isEmployee, type Person } from '../accounts/people';
import { getKept, getLineFee, type Remainder } from '../afterSales/refundable';
import { findSku, OWN_SHOP_ID } from '../catalog/catalog';
import { getPayoutDate, toMonth } from '../months';
import { getPaidFee } from '../orders/amounts';
import type { Order, OrderLine } from '../orders/order';
import { getOrderProgress, isClosedUnpaid, type OrderProgress } from '../orders/progress';
import { DAY } from '../seededRandom';
import { getGrade, getSalesByMonth } from './promoterGrades';
import { getCommissionRates } from './rates';

/** Why somebody earns: their own sale, that of their promoter, as that promoter, goods of their own, a new member. */
export type EarningKind = 'own' | 'contribution' | 'promoter' | 'goods' | 'reward';

/** 1 not paid in full, 2 may still go back, 3 due, 4 paid out; 0 went back before it was. */
export type EarningStatus = 0 | 1 | 2 | 3 | 4;

export interface Earning {
  personId: number;
  kind: EarningKind;
  order: Order;
  /** Missing for a new member's first order. */
  line?: OrderLine;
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

const RATE_BASE = 10_000;
const AFTER_SALES_PERIOD = 30 * DAY;

interface EarningStage {
  status: EarningStatus;
  endsAt?: number;
}

function getEarningStage(
  state: BackendState,
  { paidAt, receivedAt, settledAt }: OrderProgress,
): EarningStage {
  if (!paidAt) return { status: 1 };
  if (!receivedAt) return { status: 2 };
  if (!settledAt) return { status: 2, endsAt: Math.max(receivedAt + AFTER_SALES_PERIOD, state.now()) };
  return { status: state.now() < getPayoutDate(toMonth(settledAt)) ? 3 : 4, endsAt: settledAt };
}

interface Claim extends Pick<Earning, 'personId' | 'kind' | 'rate' | 'payerId'> {}

const findShopOwner = ({ people }: BackendState, { shopId }: Order): Person | undefined =>
  shopId === OWN_SHOP_ID ? undefined : people.find(({ extra }) => extra.o2oShopId === String(shopId));

/** The seller whom a promoter belonged to on that day. */
const findAssignedSellerId = ({ ledger }: BackendState, promoterId: number, at: number) =>
  ledger.promoterAssignments.find(
    (assignment) =>
      assignment.promoterId === promoterId &&
      assignment.accepted !== undefined &&
      assignment.accepted <= at &&
      !(assignment.ended && assignment.ended <= at),
  )?.ownerId;

/** Staff prices leave nothing to earn. */
const isStaffPurchase = ({ campaigns }: BackendState, { promotionId }: OrderLine) =>
  campaigns.some(
    ({ promotion }) => promotion.id === promotionId && promotion.type === PromotionType.staffPurchase,
  );

/** Who earns what from a line, and from whom. */
function getClaims(state: BackendState, order: Order, line: OrderLine, sales: Map<string, number>): Claim[] {
  const { goods } = findSku(state.catalog, line.skuId);
  const rates = getCommissionRates(goods);
  const owner = findShopOwner(state, order);
  const referer = state.people.find(({ id }) => id === order.refererId);
  const masterId = referer && findAssignedSellerId(state, referer.id, order.placedAt);
  const isOwnGoods = Boolean(owner && line.isShippedByStore);
  const claims: Claim[] = isOwnGoods && owner ? [{ personId: owner.id, kind: 'goods', rate: RATE_BASE }] : [];
  if (isStaffPurchase(state, line)) return claims;
  if (referer && masterId) {
    const grade = getGrade(state, sales, referer.id, order.placedAt);
    const payerId = isOwnGoods ? owner?.id : undefined;
    claims.push({ personId: referer.id, kind: 'promoter', rate: rates.promoter[grade - 1], payerId });
    if (!isOwnGoods) claims.push({ personId: masterId, kind: 'contribution', rate: rates.contribution });
    return claims;
  }
  const seller = owner ?? (referer && isEmployee(referer) ? referer : undefined);
  if (seller && !isOwnGoods) claims.push({ personId: seller.id, kind: 'own', rate: rates.own });
  return claims;
}

const applyRate = (fee: number, rate: number) => Math.floor((fee * rate) / RATE_BASE);

/** What a line earns at this rate while so much of the order is left. */
export const getLineCommission = (
  order: Order,
  line: OrderLine,
  remainders: Map<number, Remainder>,
  rate: number,
) => applyRate(getLineFee(order, line, remainders), rate);

function getOrderEarnings(state: BackendState, order: Order, sales: Map<string, number>): Earning[] {
  const progress = getOrderProgress(state, order);
  if (isClosedUnpaid(state, order, progress) || !(progress.paidAt ?? progress.depositPaidAt)) return [];
  const stage = getEarningStage(state, progress);
  const remaining = getKept(state, order);
  return order.lines
    .filter(({ parentLineId }) => !parentLineId)
    .flatMap((line) =>
      getClaims(state, order, line, sales).map((claim) => {
        const amount = getLineCommission(order, line, remaining, claim.rate);
        const takenBack = applyRate(getPaidFee(line), claim.rate) - amount;
        const isGone = !amount && takenBack > 0;
        return { ...claim, order, line, amount, takenBack, ...stage, ...(isGone && { status: 0 as const }) };
      }),
    );
}

/** The first order of a new member that was large enough; once it goes back, so does the reward. */
function getMemberReward(state: BackendState, member: Person): Earning[] {
  const { id, invitedBy } = member;
  if (!invitedBy) return [];
  const paid = (order: Order) => order.lines.reduce((sum, line) => sum + getPaidFee(line), 0);
  const [first] = state.ledger.orders
    .filter((order) => order.buyerId === id && paid(order) >= MEMBER_REWARD.minPrice)
    .filter((order) => getOrderProgress(state, order).paidAt)
    .sort((one, other) => one.placedAt - other.placedAt);
  if (!first) return [];
  const keptFee = [...getKept(state, first).values()].reduce((sum, { fee }) => sum + fee, 0);
  const isKept = keptFee >= MEMBER_REWARD.minPrice;
  const stage = getEarningStage(state, getOrderProgress(state, first));
  return [
    {
      personId: invitedBy,
      kind: 'reward',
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
export function getAllEarnings(state: BackendState): Earning[] {
  const sales = getSalesByMonth(state);
  return [
    ...state.ledger.orders
      .filter((order) => order.refererId || order.shopId !== OWN_SHOP_ID)
      .flatMap((order) => getOrderEarnings(state, order, sales)),
    ...state.people.flatMap((person) => getMemberReward(state, person)),
  ];
}

export const getEarnings = (state: BackendState, personId: number) =>
  getAllEarnings(state).filter((earning) => earning.personId === personId);
