import { getOrderAmounts } from 'backend/domain/orders/amounts';
import { countOrdered, getActiveLines } from 'backend/domain/orders/orderedQuantities';
import { getBalance } from 'backend/domain/wallet/transactionHistory';
import type { BackendState } from 'backend/state';

const sum = (numbers: number[]) => numbers.reduce((total, one) => total + one, 0);
const isRepeated = (all: unknown[]) => new Set(all).size < all.length;

const findOversoldSkus = (state: BackendState) =>
  [...state.catalog.values()]
    .flatMap(({ skus }) => skus)
    .flatMap(({ id, stockQuantity }) => {
      const taken = countOrdered(state, ({ skuId }) => skuId === id);
      return taken > 0 && taken > stockQuantity
        ? [`${taken} of ${stockQuantity} pieces of variant ${id} are sold`]
        : [];
    });

const findDebts = (state: BackendState) =>
  state.people.flatMap(({ id }) =>
    (['money', 'points'] as const)
      .filter((currency) => getBalance(state, id, currency) < 0)
      .map(
        (currency) => `user ${id} has a negative balance (${currency}): ${getBalance(state, id, currency)}`,
      ),
  );

const findWrongPayments = ({ ledger, startedAt }: BackendState) =>
  ledger.orders
    .filter(({ placedAt: at }) => at >= startedAt)
    .flatMap((order) => {
      const paid = ledger.payments.filter(({ orderIds, paidAt }) => paidAt && orderIds.includes(order.id));
      const stages = paid.map(({ stage }) => stage);
      if (isRepeated(stages)) return [`order ${order.id} is paid twice`];
      // Payments for several orders aren't split by order, so they can't be compared.
      if (!paid.length || paid.some(({ orderIds }) => orderIds.length > 1)) return [];
      const { paidFee, depositFee } = getOrderAmounts(order);
      const due = order.presale && !stages.includes(2) ? depositFee : paidFee;
      const fee = sum(paid.map((payment) => payment.fee));
      return fee === due ? [] : [`order ${order.id} costs ${due}, ${fee} was paid`];
    });

const findWrongRefunds = ({ ledger }: BackendState) =>
  ledger.orders.flatMap((order) => {
    const own = ledger.afterSales.filter(({ orderId }) => orderId === order.id);
    const refunded = sum(own.filter(({ times }) => times.refundedAt).map(({ fee }) => fee));
    const open = own.filter(({ times }) => !Object.keys(times).length);
    return [
      ...(refunded > getOrderAmounts(order).paidFee
        ? [`order ${order.id} was refunded more than it cost`]
        : []),
      ...(isRepeated(open.flatMap(({ quantities }) => Object.keys(quantities)))
        ? [`order ${order.id} has two refund requests for one line`]
        : []),
    ];
  });

const findReusedCoupons = (state: BackendState) =>
  state.coupons
    .filter(({ pledgeItemId }) => !pledgeItemId)
    .flatMap(({ promotion, ownedCoupons: pieces }) =>
      state.people.flatMap(({ id }) => {
        const purchases = getActiveLines(state)
          .filter(({ order }) => order.buyerId === id)
          .filter(({ order, line }) =>
            [line.promotionId, order.shopPromotionId, order.platformPromotionId].includes(promotion.id),
          )
          .map(({ order }) => order.checkoutId);
        const used = new Set(purchases).size;
        const held = pieces.filter(({ personId }) => personId === id).length;
        return used > held
          ? [`user ${id} used coupon ${promotion.id} ${used} times, but has only ${held}`]
          : [];
      }),
    );

const findReusedCertificates = ({ ledger }: BackendState) =>
  isRepeated(ledger.exchanges.flatMap(({ certificateId }) => certificateId ?? []))
    ? ['a certificate was used for two exchanges']
    : [];

/** Finds impossible states in the backend's data, such as an order that was paid twice. */
export const findLedgerErrors = (state: BackendState): string[] =>
  [
    findOversoldSkus,
    findDebts,
    findWrongPayments,
    findWrongRefunds,
    findReusedCoupons,
    findReusedCertificates,
  ].flatMap((check) => check(state));
