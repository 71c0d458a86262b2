import { PromotionType } from 'app/domain/promotion/promotionTypes';
import type { BackendState } from '../../state';
import { isEmployee, type Person } from '../accounts/people';
import { getLineFee, getRemaindersAt, type Remainder } from '../afterSales/refundable';
import { findSku, OFFICIAL_SHOP_ID } from '../catalog/catalog';
import { getPayoutDate, toMonth } from '../months';
import { getPaidFee } from '../orders/amounts';
import type { Order, OrderLine } from '../orders/order';
import { getOrderProgress, isClosedUnpaid, type OrderProgress } from '../orders/progress';
import { DAY } from '../seededRandom';
import { getGrade, getSalesByMonth } from './promoterGrades';
import { getCommissionRates } from './rates';

/**
 * The reason for an earning. `own`: the person sold the item; `promoter`: the person sold it as a promoter;
 * `contribution`: one of their promoters sold it; `goods`: their shop delivered an item of its own; `reward`: they
 * invited a new member.
 */
export type EarningKind = 'own' | 'contribution' | 'promoter' | 'goods' | 'reward';

/**
 * 0: returned before the payout; 1: the order isn't completely paid; 2: the items can still be returned; 3: waiting for
 * the payout; 4: paid out.
 */
export type EarningStatus = 0 | 1 | 2 | 3 | 4;

export interface Earning {
  personId: number;
  kind: EarningKind;
  order: Order;
  /** Missing for `reward`, because a reward is for a whole order. */
  line?: OrderLine;
  /** In hundredths of a percent. */
  rate: number;
  /** The amount for the items that the buyer keeps. */
  amount: number;
  /** The amount that was lost because of returned items. */
  reversedAmount: number;
  /** The shop that pays the commission, if it isn't the brand. */
  payerId?: number;
  status: EarningStatus;
  /** The end of the after-sales period, or its expected end. The earning belongs to this month. */
  endsAt?: number;
}

/** The reward for the first order of an invited member, if it costs at least `minPrice`. */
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
  shopId === OFFICIAL_SHOP_ID ? undefined : people.find(({ extra }) => extra.o2oShopId === String(shopId));

/** The seller that the promoter worked for at this time. */
const findAssignedSellerId = ({ ledger }: BackendState, promoterId: number, at: number) =>
  ledger.promoterAssignments.find(
    (assignment) =>
      assignment.promoterId === promoterId &&
      assignment.acceptedAt !== undefined &&
      assignment.acceptedAt <= at &&
      !(assignment.endedAt && assignment.endedAt <= at),
  )?.ownerId;

/** Items at staff prices earn no commission. */
const isStaffPurchase = ({ campaigns }: BackendState, { promotionId }: OrderLine) =>
  campaigns.some(
    ({ promotion }) => promotion.id === promotionId && promotion.type === PromotionType.staffPurchase,
  );

/** Returns who earns a commission from a line, and who pays it. */
function getClaims(state: BackendState, order: Order, line: OrderLine, sales: Map<string, number>): Claim[] {
  const { goods } = findSku(state.catalog, line.skuId);
  const rates = getCommissionRates(goods);
  const owner = findShopOwner(state, order);
  const referer = state.people.find(({ id }) => id === order.refererId);
  const assignedSellerId = referer && findAssignedSellerId(state, referer.id, order.placedAt);
  const isOwnGoods = Boolean(owner && line.isShippedByStore);
  const claims: Claim[] = isOwnGoods && owner ? [{ personId: owner.id, kind: 'goods', rate: RATE_BASE }] : [];
  if (isStaffPurchase(state, line)) return claims;
  if (referer && assignedSellerId) {
    const grade = getGrade(state, sales, referer.id, order.placedAt);
    const payerId = isOwnGoods ? owner?.id : undefined;
    claims.push({ personId: referer.id, kind: 'promoter', rate: rates.promoter[grade - 1], payerId });
    if (!isOwnGoods)
      claims.push({ personId: assignedSellerId, kind: 'contribution', rate: rates.contribution });
    return claims;
  }
  const seller = owner ?? (referer && isEmployee(referer) ? referer : undefined);
  if (seller && !isOwnGoods) claims.push({ personId: seller.id, kind: 'own', rate: rates.own });
  return claims;
}

const applyRate = (fee: number, rate: number) => Math.floor((fee * rate) / RATE_BASE);

/** The commission for a line at this rate, for the part of the order that hasn't been returned. */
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
  const remaining = getRemaindersAt(state, order);
  return order.lines
    .filter(({ parentLineId }) => !parentLineId)
    .flatMap((line) =>
      getClaims(state, order, line, sales).map((claim) => {
        const amount = getLineCommission(order, line, remaining, claim.rate);
        const reversedAmount = applyRate(getPaidFee(line), claim.rate) - amount;
        const isGone = !amount && reversedAmount > 0;
        return {
          ...claim,
          order,
          line,
          amount,
          reversedAmount,
          ...stage,
          ...(isGone && { status: 0 as const }),
        };
      }),
    );
}

/** The reward for inviting a member. It is lost if refunds reduce the member's first order below the minimum. */
function getMemberReward(state: BackendState, member: Person): Earning[] {
  const { id, invitedBy } = member;
  if (!invitedBy) return [];
  const paid = (order: Order) => order.lines.reduce((sum, line) => sum + getPaidFee(line), 0);
  const [first] = state.ledger.orders
    .filter((order) => order.buyerId === id && paid(order) >= MEMBER_REWARD.minPrice)
    .filter((order) => getOrderProgress(state, order).paidAt)
    .sort((one, other) => one.placedAt - other.placedAt);
  if (!first) return [];
  const keptFee = [...getRemaindersAt(state, first).values()].reduce((sum, { fee }) => sum + fee, 0);
  const isKept = keptFee >= MEMBER_REWARD.minPrice;
  const stage = getEarningStage(state, getOrderProgress(state, first));
  return [
    {
      personId: invitedBy,
      kind: 'reward',
      order: first,
      rate: 0,
      amount: isKept ? MEMBER_REWARD.reward : 0,
      reversedAmount: isKept ? 0 : MEMBER_REWARD.reward,
      ...stage,
      ...(!isKept && { status: 0 as const }),
    },
  ];
}

/** The earnings of all sellers, line by line. All statistics, bills and payouts are sums of these. */
export function getAllEarnings(state: BackendState): Earning[] {
  const sales = getSalesByMonth(state);
  return [
    ...state.ledger.orders
      .filter((order) => order.refererId || order.shopId !== OFFICIAL_SHOP_ID)
      .flatMap((order) => getOrderEarnings(state, order, sales)),
    ...state.people.flatMap((person) => getMemberReward(state, person)),
  ];
}

export const getEarnings = (state: BackendState, personId: number) =>
  getAllEarnings(state).filter((earning) => earning.personId === personId);
