/*
 * Lists the rewards that an inviter gets for members' purchases, and the refund requests that
 * touch them. Both lists start from the same reward earnings, chosen by the filter that the income
 * figures use. For refunds, each request of the rewarded order is kept only if what remains of the
 * purchase falls below the minimum for a reward.
 */
import type { MemberReward } from 'app/records/commission';
import type { MallState } from '../../state';
import type { Person } from '../people';
import type { AfterSale } from './afterSale';
import { afterSalesOf } from './book';
import { type Earning, earningsOf, MEMBER_REWARD } from './earnings';
import { type FilterType, filtered } from './income';
import { restsAround } from './refundable';
import { type Stage, stageOf } from './request';

const rewardsOf = (state: MallState, { id }: Person, filterType?: FilterType) =>
  filtered(earningsOf(state, id), ['reward'], state.now(), filterType);

const memberFields = ({ id, nickname, registeredAt }: Person) => ({
  userId: id,
  userName: nickname,
  registedAt: registeredAt,
});

/**
 * Gives a list of one or none, so an earning whose buyer isn't among the people drops out in
 * flatMap instead of failing.
 */
const buyerOf = ({ people }: MallState, { order }: Earning) =>
  people.filter(({ id }) => id === order.buyerId).map(memberFields);

/** What members earned whoever invited them; without a filter also those who haven't bought anything yet. */
export function memberRewards(state: MallState, owner: Person, filterType?: FilterType): MemberReward[] {
  const bought = rewardsOf(state, owner, filterType).flatMap((earning) =>
    buyerOf(state, earning).map((member) => ({
      ...member,
      orderId: earning.order.id,
      commission: earning.amount,
      commissionStatus: earning.status,
      status: 1,
    })),
  );
  if (filterType) return bought;
  const waiting = state.people.filter(
    ({ id, invitedBy }) => invitedBy === owner.id && !bought.some(({ userId }) => userId === id),
  );
  return [...bought, ...waiting.map((person) => ({ ...memberFields(person), commission: 0, status: 0 }))];
}

/**
 * The sign matters further down: a negative value means that the request took nothing back, and
 * the reward keeps its own status.
 */
const REFUND_STATUSES: Record<Stage, number> = {
  asked: 0,
  agreed: 1,
  accepted: 1,
  refunded: 1,
  refused: -1,
  goodsRefused: -1,
  withdrawn: -2,
};

/** With this request too, the purchase isn't large enough any more. */
function takesReward(state: MallState, { order }: Earning, request: AfterSale): boolean {
  // Adds up what is left of the order once this request is counted. Exactly the minimum price
  // still keeps the reward; only less than that loses it.
  const left = [...restsAround(state, order, request).after.values()];
  return left.reduce((sum, { fee }) => sum + fee, 0) < MEMBER_REWARD.minPrice;
}

const [CANCELLED, TO_DEDUCT] = [0, -1];

/** The requests that take such rewards back, or would. */
export const rewardRefunds = (state: MallState, owner: Person, filterType?: FilterType): MemberReward[] =>
  rewardsOf(state, owner, filterType).flatMap((earning) =>
    afterSalesOf(state.book, earning.order.id)
      .filter((request) => takesReward(state, earning, request))
      .flatMap((request) => {
        // A refunded request shows the reward as cancelled, 0. One that was refused or withdrawn
        // has a negative status, so the earning's status stays. The others, such as 'asked' with
        // 0, show -1: still to be deducted.
        const refundStatus = REFUND_STATUSES[stageOf(request)];
        const isGone = stageOf(request) === 'refunded';
        return buyerOf(state, earning).map((member) => ({
          ...member,
          orderId: earning.order.id,
          afterSaleId: request.id,
          commission: MEMBER_REWARD.reward,
          commissionStatus: isGone ? CANCELLED : refundStatus < 0 ? earning.status : TO_DEDUCT,
          refundStatus,
        }));
      }),
  );
