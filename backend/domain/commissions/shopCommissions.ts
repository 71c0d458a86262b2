import type { LineCommission } from 'app/domain/sellerOrder';
import type { BackendState } from '../../state';
import type { AfterSale } from '../afterSales/afterSale';
import { getRemaindersBeforeAndAfter } from '../afterSales/refundable';
import { findOrder } from '../ledger';
import type { Order } from '../orders/order';
import { type Earning, getAllEarnings, getLineCommission } from './earnings';

/**
 * Converts the status of an earning to the one in seller screens, which starts at 0: 0 not earned, 1 can still be
 * returned, 2 waiting for the payout, 3 paid out.
 */
export const toSellerStatus = ({ status }: { status: number }) => Math.max(0, status - 1);

/** For returned items, still show the amount that they would have earned. */
const getAmount = ({ amount, reversedAmount }: Earning) => amount || reversedAmount;

const OWN = 0;
const PAID = 1;

/**
 * Calculates once what a shop earns and pays for all its orders, and returns functions to look up single lines.
 * Calculating it for each order would be slow.
 */
export function getShopCommissions(state: BackendState, ownerId: number) {
  const entries = getAllEarnings(state).filter(
    ({ personId, payerId, line }) => line && (personId === ownerId || payerId === ownerId),
  );
  const goodsOf = (lineId: number) =>
    entries.find(({ line, kind }) => kind === 'goods' && line?.id === lineId);
  const commissionsOf = (lineId: number) =>
    entries
      .filter(({ line, kind }) => kind !== 'goods' && line?.id === lineId)
      .map((earning) => ({ earning, commissionType: earning.payerId === ownerId ? PAID : OWN }));

  const getLineCommissions = (lineId: number): LineCommission[] =>
    commissionsOf(lineId).map(({ earning, commissionType }) => ({
      commission: getAmount(earning),
      commissionType,
      commissionStatus: toSellerStatus(earning),
    }));

  return {
    getLineCommissions,

    /** Returns the shop's revenue for a line with an item of its own, and the status of the line's commission. */
    getLinePayment(lineId: number) {
      const goods = goodsOf(lineId);
      return {
        ...(goods && { paymentFee: getAmount(goods), paymentStatus: toSellerStatus(goods) }),
        commissionStatus: getLineCommissions(lineId)[0]?.commissionStatus,
      };
    },

    /** Returns the commissions that a refund request takes away, by line. */
    getRefundedCommissions(request: AfterSale): Map<number, LineCommission[]> {
      const order = findOrder(state.ledger, request.orderId);
      const { before, after } = getRemaindersBeforeAndAfter(state, order, request);
      const lines = order.lines.filter(({ id }) => id in request.quantities);
      return new Map(
        lines.map((line) => [
          line.id,
          commissionsOf(line.id).map(({ earning: { rate }, commissionType }) => ({
            commission:
              getLineCommission(order, line, before, rate) - getLineCommission(order, line, after, rate),
            commissionType,
          })),
        ]),
      );
    },

    /** The statuses of the commissions on the shop's own sales, without those of its promoters. */
    getCommissionStatuses: ({ lines }: Order) =>
      lines.flatMap(({ id }) =>
        commissionsOf(id)
          .filter(({ earning: { kind, amount } }) => kind === 'own' && amount > 0)
          .map(({ earning }) => toSellerStatus(earning)),
      ),
  };
}

export type ShopCommissions = ReturnType<typeof getShopCommissions>;
