import type { LineCommission } from 'app/domain/sellerOrder';
import type { BackendState } from '../../state';
import type { AfterSale } from '../afterSales/afterSale';
import { getRemaindersBeforeAndAfter } from '../afterSales/refundable';
import { findOrder } from '../ledger';
import type { Order } from '../orders/order';
import { type Earning, getAllEarnings, getLineCommission } from './earnings';

/** Sellers count the life of a commission from 0: not earned, may still go back, due, paid out. */
export const toSellerStatus = ({ status }: { status: number }) => Math.max(0, status - 1);

/** What went back before it was earned still says how much it was. */
const getAmount = ({ amount, takenBack }: Earning) => amount || takenBack;

const OWN = 0;
const PAID = 1;

/** What the lines of a shop's orders earn its owner, and cost them; worked out once for all of them. */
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
    earnedWith: getLineCommissions,

    /** What the shop gets for goods of its own, and how far a line's amounts are. */
    getLinePayment(lineId: number) {
      const goods = goodsOf(lineId);
      return {
        ...(goods && { paymentFee: getAmount(goods), paymentStatus: toSellerStatus(goods) }),
        commissionStatus: getLineCommissions(lineId)[0]?.commissionStatus,
      };
    },

    /** What a request takes back of each line's commissions. */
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

    /** How far the commissions on the shop's own sales are; those of promoters count for themselves. */
    getCommissionStatuses: ({ lines }: Order) =>
      lines.flatMap(({ id }) =>
        commissionsOf(id)
          .filter(({ earning: { kind, amount } }) => kind === 'own' && amount > 0)
          .map(({ earning }) => toSellerStatus(earning)),
      ),
  };
}

export type ShopCommissions = ReturnType<typeof getShopCommissions>;
