/*
 * Turns earnings and wallet movements into the bill rows that the app reads. An earning needs the
 * state, for the progress of its order and any refund, while a movement carries all that its bill
 * needs.
 */
import type { Bill } from 'app/records/bill';
import type { MallState } from '../../state';
import { afterSalesOf } from './book';
import type { Earning, Part } from './earnings';
import type { Movement } from './movement';
import { progressOf } from './progress';

const FEE_KINDS: Record<Part, number> = { goods: 1, own: 2, promoter: 2, contribution: 3, reward: 4 };
/** Of what went back: commission is 3, a reward or the shop's own goods 4. */
const TAKEN_BACK: Record<Part, number> = { goods: 4, own: 3, promoter: 3, contribution: 3, reward: 4 };

/** Earnings of a partner shop or what it pays its promoters, each with what went back of it. */
export function settlementBill(state: MallState, earning: Earning, isPayers: boolean): Bill {
  const { part, order, line, amount, takenBack } = earning;
  const { paidAt, settledAt } = progressOf(state, order);
  // A reward for a new member has no line, so the order's id stands in.
  const id = line?.id ?? order.id;
  const request = afterSalesOf(state.book, order.id).find(({ times }) => times.refundedAt);
  // The fee is what was earned before anything went back: with 800 kept and 200 taken back it is
  // 1000, and a deduction of 200 goes along. When nothing went back the deductions are left out
  // altogether.
  return {
    id,
    fee: amount + takenBack,
    shopOrderId: order.id,
    createdAt: settledAt ?? paidAt,
    ...(isPayers
      ? { source: 2, remark: '支付曜推客佣金' }
      : {
          type: '1',
          quorvelO2oSettleNewretail: { type: part === 'goods' ? 2 : 1, feeType: FEE_KINDS[part] },
        }),
    ...(takenBack > 0 && {
      deductionDtos: [
        {
          id,
          flowType: TAKEN_BACK[part],
          fee: takenBack,
          shopOrderId: order.id,
          afterSaleId: request?.id,
          createdAt: request?.times.refundedAt,
          ...(isPayers && { source: 2, remark: '退回曜推客佣金' }),
        },
      ],
    }),
  };
}

const TAX = 9;

/** What moved in a wallet. */
export function walletBill({ id, at, amount, why }: Movement): Bill {
  // Movements are signed but a bill shows the bare size, so -500 becomes 500 and the direction has
  // to be read from the other fields.
  const bill = { id, amount: Math.abs(amount), happenedAt: at, txSn: `TX${id}` };
  if (why.kind === 'withdrawal')
    return { ...bill, extraJson: JSON.stringify({ bankName: why.bank, bankAccountNumber: why.card }) };
  if (why.kind === 'tax') return { ...bill, flowType: TAX, remark: `${why.month} 个人所得税` };
  // Any kind not handled above and other than a payout ends up as another reward.
  return { ...bill, remark: why.kind === 'payout' ? `${why.month} 佣金结算` : '其他奖励' };
}
