import type { Bill } from 'app/domain/bill';
import type { BackendState } from '../../state';
import { getAfterSales } from '../ledger';
import { getOrderProgress } from '../orders/progress';
import type { Transaction } from '../wallet/transaction';
import type { Earning, EarningKind } from './earnings';

const FEE_KINDS: Record<EarningKind, number> = { goods: 1, own: 2, promoter: 2, contribution: 3, reward: 4 };
/** `flowType` of deductions for returned items: 3 for commissions, 4 for rewards and the shop's own items. */
const TAKEN_BACK: Record<EarningKind, number> = { goods: 4, own: 3, promoter: 3, contribution: 3, reward: 4 };

/**
 * Converts an earning to a bill, with a deduction for returned items. `isPayers` selects the view of a shop that pays
 * the commission to its promoter.
 */
export function toSettlementBill(state: BackendState, earning: Earning, isPayers: boolean): Bill {
  const { kind, order, line, amount, reversedAmount } = earning;
  const { paidAt, settledAt } = getOrderProgress(state, order);
  const id = line?.id ?? order.id;
  const request = getAfterSales(state.ledger, order.id).find(({ times }) => times.refundedAt);
  return {
    id,
    fee: amount + reversedAmount,
    shopOrderId: order.id,
    createdAt: settledAt ?? paidAt,
    ...(isPayers
      ? { source: 2, remark: '支付曜推客佣金' }
      : {
          type: '1',
          quorvelO2oSettleNewretail: { type: kind === 'goods' ? 2 : 1, feeType: FEE_KINDS[kind] },
        }),
    ...(reversedAmount > 0 && {
      deductionDtos: [
        {
          id,
          flowType: TAKEN_BACK[kind],
          fee: reversedAmount,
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

/** Converts a wallet transaction to a bill. */
export function toWalletBill({ id, happenedAt, amount, reason }: Transaction): Bill {
  const bill = { id, amount: Math.abs(amount), happenedAt, txSn: `TX${id}` };
  if (reason.kind === 'withdrawal')
    return { ...bill, extraJson: JSON.stringify({ bankName: reason.bank, bankAccountNumber: reason.card }) };
  if (reason.kind === 'tax') return { ...bill, flowType: TAX, remark: `${reason.month} 个人所得税` };
  return { ...bill, remark: reason.kind === 'payout' ? `${reason.month} 佣金结算` : '其他奖励' };
}
