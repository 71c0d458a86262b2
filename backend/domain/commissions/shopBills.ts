import type { Bill } from 'app/domain/bill';
import type { BackendState } from '../../state';
import { getAfterSales } from '../ledger';
import { type Earning, type EarningKind, getEarnings } from './earnings';
import { type EarningFilter, filterEarnings } from './income';

/** `flowType` of a bill for each kind of earning, and for its deduction after a return. */
const TYPES: Record<EarningKind, [earned: number, reversed: number]> = {
  own: [1, 3],
  contribution: [1, 3],
  promoter: [1, 3],
  reward: [2, 4],
  goods: [2, 4],
};

function toBills(
  state: BackendState,
  { kind, order, line, amount, reversedAmount, endsAt }: Earning,
): Bill[] {
  const [earned, returned] = TYPES[kind];
  const id = line?.id ?? order.id;
  const request = getAfterSales(state.ledger, order.id).find(({ times }) => times.refundedAt);
  const flows = [
    { id, flowType: earned, happenedAt: endsAt, shopOrderId: order.id, flowFee: amount + reversedAmount },
    { id, flowType: returned, happenedAt: endsAt, afterSaleId: request?.id, flowFee: reversedAmount },
  ];
  return flows.filter(({ flowFee }) => flowFee > 0);
}

/** The shop's earnings in a period as single bills, with the deductions for returned items. */
export const getShopBills = (state: BackendState, ownerId: number, earningFilter: EarningFilter): Bill[] =>
  filterEarnings(getEarnings(state, ownerId), earningFilter)
    .flatMap((earning) => toBills(state, earning))
    .sort((one, other) => (other.happenedAt ?? 0) - (one.happenedAt ?? 0));
