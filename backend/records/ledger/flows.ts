import type { Bill } from 'app/records/bill';
import type { MallState } from '../../state';
import { afterSalesOf } from './book';
import { type Earning, earningsOf, type Part } from './earnings';
import { type Selection, selected } from './income';

/** What a part is called in a bill, and what went back of it. */
const TYPES: Record<Part, [earned: number, takenBack: number]> = {
  own: [1, 3],
  contribution: [1, 3],
  promoter: [1, 3],
  reward: [2, 4],
  goods: [2, 4],
};

function flowsOf(state: MallState, { part, order, line, amount, takenBack, endsAt }: Earning): Bill[] {
  const [earned, returned] = TYPES[part];
  const id = line?.id ?? order.id;
  const request = afterSalesOf(state.book, order.id).find(({ times }) => times.refundedAt);
  const flows = [
    { id, flowType: earned, happenedAt: endsAt, shopOrderId: order.id, flowFee: amount + takenBack },
    { id, flowType: returned, happenedAt: endsAt, afterSaleId: request?.id, flowFee: takenBack },
  ];
  return flows.filter(({ flowFee }) => flowFee > 0);
}

/** A shop's earnings of a month one by one, and what went back of each. */
export const shopFlows = (state: MallState, ownerId: number, asked: Selection): Bill[] =>
  selected(earningsOf(state, ownerId), asked)
    .flatMap((earning) => flowsOf(state, earning))
    .sort((one, other) => (other.happenedAt ?? 0) - (one.happenedAt ?? 0));
