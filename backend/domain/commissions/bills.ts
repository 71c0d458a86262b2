import type { Bill } from 'app/domain/bill';
import type { BackendState } from '../../state';
import { getAfterSales } from '../ledger';
import { getOrderProgress } from '../orders/progress';
import type { Transaction } from '../wallet/transaction';
import type { Earning, EarningKind } from './earnings';

const FEE_KINDS: Record<EarningKind, number> = { goods: 1, own: 2, promoter: 2, contribution: 3, reward: 4 };
/** Of what went back: commission is 3, a reward or the shop's own goods 4. */
const TAKEN_BACK: Record<EarningKind, number> = { goods: 4, own: 3, promoter: 3, contribution: 3, reward: 4 };

/** Earnings of a partner shop or what it pays its promoters, each with what went back of it. */
export function toSettlementBill(state: BackendState, earning: Earning, isPayers: boolean): Bill {
  const { kind, order, line, amount, takenBack } = earning;
  const { paidAt, settledAt } = getOrderProgress(state, order);
  const id = line?.id ?? order.id;
  const request = getAfterSales(state.ledger, order.id).find(({ times }) => times.refundedAt);
  return {
    id,
    fee: amount + takenBack,
    shopOrderId: order.id,
    createdAt: settledAt ?? paidAt,
    ...(isPayers
      ? { source: 2, remark: '支付曜推客佣金' }
      : {
          type: '1',
          quorvelO2oSettleNewretail: { type: kind === 'goods' ? 2 : 1, feeType: FEE_KINDS[kind] },
        }),
    ...(takenBack > 0 && {
      deductionDtos: [
        {
          id,
          flowType: TAKEN_BACK[kind],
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
export function toWalletBill({ id, happenedAt, amount, reason }: Transaction): Bill {
  const bill = { id, amount: Math.abs(amount), happenedAt, txSn: `TX${id}` };
  if (reason.kind === 'withdrawal')
    return { ...bill, extraJson: JSON.stringify({ bankName: reason.bank, bankAccountNumber: reason.card }) };
  if (reason.kind === 'tax') return { ...bill, flowType: TAX, remark: `${reason.month} 个人所得税` };
  return { ...bill, remark: reason.kind === 'payout' ? `${reason.month} 佣金结算` : '其他奖励' };
}
