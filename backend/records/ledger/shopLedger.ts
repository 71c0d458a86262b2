import type { LineCommission } from 'app/records/sale';
import type { MallState } from '../../state';
import type { AfterSale } from './afterSale';
import { orderById } from './book';
import { type Earning, earnedOn, earningsOfAll } from './earnings';
import type { Order } from './order';
import { restsAround } from './refundable';

/** Sellers count the life of a commission from 0: not earned, may still go back, due, paid out. */
export const sellersStatusOf = ({ status }: { status: number }) => Math.max(0, status - 1);

/** What went back before it was earned still says how much it was. */
const amountOf = ({ amount, takenBack }: Earning) => amount || takenBack;

const OWN = 0;
const PAID = 1;

/** What the lines of a shop's orders earn its owner, and cost them; worked out once for all of them. */
export function shopLedger(state: MallState, ownerId: number) {
  const entries = earningsOfAll(state).filter(
    ({ personId, payerId, line }) => line && (personId === ownerId || payerId === ownerId),
  );
  const goodsOf = (lineId: number) =>
    entries.find(({ line, part }) => part === 'goods' && line?.id === lineId);
  const commissionsOf = (lineId: number) =>
    entries
      .filter(({ line, part }) => part !== 'goods' && line?.id === lineId)
      .map((earning) => ({ earning, commissionType: earning.payerId === ownerId ? PAID : OWN }));

  const earnedWith = (lineId: number): LineCommission[] =>
    commissionsOf(lineId).map(({ earning, commissionType }) => ({
      commission: amountOf(earning),
      commissionType,
      commissionStatus: sellersStatusOf(earning),
    }));

  return {
    earnedWith,

    /** What the shop gets for goods of its own, and how far a line's amounts are. */
    paymentOf(lineId: number) {
      const goods = goodsOf(lineId);
      return {
        ...(goods && { paymentFee: amountOf(goods), paymentStatus: sellersStatusOf(goods) }),
        commissionStatus: earnedWith(lineId)[0]?.commissionStatus,
      };
    },

    /** What a request takes back of each line's commissions. */
    takenBy(request: AfterSale): Map<number, LineCommission[]> {
      const order = orderById(state.book, request.orderId);
      const { before, after } = restsAround(state, order, request);
      const lines = order.lines.filter(({ id }) => id in request.pieces);
      return new Map(
        lines.map((line) => [
          line.id,
          commissionsOf(line.id).map(({ earning: { rate }, commissionType }) => ({
            commission: earnedOn(order, line, before, rate) - earnedOn(order, line, after, rate),
            commissionType,
          })),
        ]),
      );
    },

    /** How far the commissions on the shop's own sales are; those of promoters count for themselves. */
    statusesOf: ({ lines }: Order) =>
      lines.flatMap(({ id }) =>
        commissionsOf(id)
          .filter(({ earning: { part, amount } }) => part === 'own' && amount > 0)
          .map(({ earning }) => sellersStatusOf(earning)),
      ),
  };
}

export type ShopLedger = ReturnType<typeof shopLedger>;
