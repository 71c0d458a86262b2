import { amountsOf } from 'backend/records/ledger/amounts';
import { balanceOf } from 'backend/records/ledger/movements';
import { piecesTaken, standingLines } from 'backend/records/ledger/taken';
import type { MallState } from 'backend/state';

const sum = (numbers: number[]) => numbers.reduce((total, one) => total + one, 0);
const isRepeated = (all: unknown[]) => new Set(all).size < all.length;

const soldOut = (state: MallState) =>
  [...state.catalogue.values()]
    .flatMap(({ skus }) => skus)
    .flatMap(({ id, stockQuantity }) => {
      const taken = piecesTaken(state, ({ skuId }) => skuId === id);
      return taken > 0 && taken > stockQuantity
        ? [`${taken} of ${stockQuantity} pieces of ${id} are sold`]
        : [];
    });

const debts = (state: MallState) =>
  state.people.flatMap(({ id }) =>
    (['money', 'points'] as const)
      .filter((currency) => balanceOf(state, id, currency) < 0)
      .map((currency) => `${id} owes ${currency}: ${balanceOf(state, id, currency)}`),
  );

const wrongPayments = ({ book, startedAt }: MallState) =>
  book.orders
    .filter(({ at }) => at >= startedAt)
    .flatMap((order) => {
      const paid = book.payments.filter(({ orderIds, paidAt }) => paidAt && orderIds.includes(order.id));
      const stages = paid.map(({ stage }) => stage);
      if (isRepeated(stages)) return [`order ${order.id} is paid twice`];
      // What was paid together with other orders isn't divided.
      if (!paid.length || paid.some(({ orderIds }) => orderIds.length > 1)) return [];
      const { paidFee, depositFee } = amountsOf(order);
      const due = order.presale && !stages.includes(2) ? depositFee : paidFee;
      const fee = sum(paid.map((payment) => payment.fee));
      return fee === due ? [] : [`order ${order.id} costs ${due}, ${fee} was paid`];
    });

const wrongRefunds = ({ book }: MallState) =>
  book.orders.flatMap((order) => {
    const own = book.afterSales.filter(({ orderId }) => orderId === order.id);
    const refunded = sum(own.filter(({ times }) => times.refundedAt).map(({ fee }) => fee));
    const open = own.filter(({ times }) => !Object.keys(times).length);
    return [
      ...(refunded > amountsOf(order).paidFee ? [`order ${order.id} gave back more than it cost`] : []),
      ...(isRepeated(open.flatMap(({ pieces }) => Object.keys(pieces)))
        ? [`order ${order.id} has two requests for one line`]
        : []),
    ];
  });

const couponsUsedTwice = (state: MallState) =>
  state.coupons
    .filter(({ pledgeItemId }) => !pledgeItemId)
    .flatMap(({ promotion, pieces }) =>
      state.people.flatMap(({ id }) => {
        const purchases = standingLines(state)
          .filter(({ order }) => order.buyerId === id)
          .filter(({ order, line }) =>
            [line.promotionId, order.shopPromotionId, order.platformPromotionId].includes(promotion.id),
          )
          .map(({ order }) => order.purchase);
        const used = new Set(purchases).size;
        const held = pieces.filter(({ personId }) => personId === id).length;
        return used > held ? [`${id} used coupon ${promotion.id} ${used} times and has ${held}`] : [];
      }),
    );

const certificatesGivenTwice = ({ book }: MallState) =>
  isRepeated(book.exchanges.flatMap(({ certificateId }) => certificateId ?? []))
    ? ['a certificate was given twice']
    : [];

/** What the mall's books say that they never should. */
export const audit = (state: MallState): string[] =>
  [soldOut, debts, wrongPayments, wrongRefunds, couponsUsedTwice, certificatesGivenTwice].flatMap((check) =>
    check(state),
  );
