/*
 * Builds two lists for a user who invited members: the rewards themselves, and the refund requests
 * that endanger or cancel them. Both start from the user's `reward` earnings, optionally narrowed
 * to a period, and join each earning to the buyer of its order.
 */
import type { MemberReward } from 'app/domain/commission';
import type { BackendState } from '../../state';
import type { Person } from '../accounts/people';
import type { AfterSale } from '../afterSales/afterSale';
import { type AfterSaleStage, getAfterSaleStage } from '../afterSales/afterSaleStage';
import { getRemaindersBeforeAndAfter } from '../afterSales/refundable';
import { getAfterSales } from '../ledger';
import { type Earning, getEarnings, MEMBER_REWARD } from './earnings';
import { filterByPeriod, type PeriodFilter } from './income';

const getRewardEarnings = (state: BackendState, { id }: Person, filterType?: PeriodFilter) =>
  filterByPeriod(getEarnings(state, id), ['reward'], state.now(), filterType);

const toMemberFields = ({ id, nickname, registeredAt }: Person) => ({
  userId: id,
  userName: nickname,
  registedAt: registeredAt,
});

/**
 * Returns a list, so that `flatMap` in the callers drops an earning whose buyer isn't among the
 * people.
 */
const findBuyer = ({ people }: BackendState, { order }: Earning) =>
  people.filter(({ id }) => id === order.buyerId).map(toMemberFields);

/**
 * The rewards for members whom the user invited. Without a filter, the list includes members who haven't bought
 * anything yet.
 */
export function getMemberRewards(
  state: BackendState,
  owner: Person,
  filterType?: PeriodFilter,
): MemberReward[] {
  // A lost reward stays in the list with `commission` 0, and its `status` is still 1.
  const bought = getRewardEarnings(state, owner, filterType).flatMap((earning) =>
    findBuyer(state, earning).map((member) => ({
      ...member,
      orderId: earning.order.id,
      commission: earning.amount,
      commissionStatus: earning.status,
      status: 1,
    })),
  );
  if (filterType) return bought;
  // This needs the unfiltered `bought`: with a period, members rewarded in another one would look
  // as if they were waiting. Members whose paid orders each cost less than the minimum have no
  // earning, so they are listed here too.
  const waiting = state.people.filter(
    ({ id, invitedBy }) => invitedBy === owner.id && !bought.some(({ userId }) => userId === id),
  );
  return [...bought, ...waiting.map((person) => ({ ...toMemberFields(person), commission: 0, status: 0 }))];
}

/**
 * Negative numbers are for requests that ended without a refund. `getRewardRefunds` depends on
 * that sign.
 */
const REFUND_STATUSES: Record<AfterSaleStage, number> = {
  requested: 0,
  agreed: 1,
  accepted: 1,
  refunded: 1,
  rejected: -1,
  goodsRejected: -1,
  withdrawn: -2,
};

/** Whether this request reduces the member's order below the minimum for the reward. */
function revokesReward(state: BackendState, { order }: Earning, request: AfterSale): boolean {
  const left = [...getRemaindersBeforeAndAfter(state, order, request).after.values()];
  // If 12,000 fen are left before a request for 3,000, the remaining 9,000 revoke the reward.
  // Exactly 10,000 keep it.
  return left.reduce((sum, { fee }) => sum + fee, 0) < MEMBER_REWARD.minPrice;
}

const [CANCELLED, TO_DEDUCT] = [0, -1];

/** The refund requests that cost the user a reward, or will do so if they are approved. */
export const getRewardRefunds = (
  state: BackendState,
  owner: Person,
  filterType?: PeriodFilter,
): MemberReward[] =>
  getRewardEarnings(state, owner, filterType).flatMap((earning) =>
    getAfterSales(state.ledger, earning.order.id)
      .filter((request) => revokesReward(state, earning, request))
      .flatMap((request) => {
        const refundStatus = REFUND_STATUSES[getAfterSaleStage(request)];
        const isGone = getAfterSaleStage(request) === 'refunded';
        // `refunded` must be checked first, because its status 1 would otherwise lead to
        // `TO_DEDUCT`. A rejected or withdrawn request leaves the earning's own status. The
        // commission is the full reward, since `earning.amount` is already 0 after the loss.
        return findBuyer(state, earning).map((member) => ({
          ...member,
          orderId: earning.order.id,
          afterSaleId: request.id,
          commission: MEMBER_REWARD.reward,
          commissionStatus: isGone ? CANCELLED : refundStatus < 0 ? earning.status : TO_DEDUCT,
          refundStatus,
        }));
      }),
  );
