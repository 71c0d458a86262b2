import { isTrue } from 'app/core/parse';
import type { AfterSaleRecord } from 'app/domain/afterSale';
import { type OrderPayment, OrderStatus } from 'app/domain/order';
import type { SellerOrder } from 'app/domain/sellerOrder';

export interface TimedStep {
  name: string;
  at?: number;
}

export interface TimedProgress {
  steps: TimedStep[];
  /** Index of the last step that was reached. */
  current: number;
}

const getPaidAt = (payment?: OrderPayment) => (payment?.status === 1 ? payment.paidAt : undefined);
const isPaid = (payment?: OrderPayment) => payment?.status === 1;

/** Steps of an order with their times. The last event decides the current step, even if an earlier one is missing. */
export function getSellerOrderProgress(order: SellerOrder): TimedProgress {
  const {
    shopOrder,
    payment,
    payments: [deposit, finalPayment] = [],
    isPresale,
    shipAt,
    confirmAt,
    commentAt,
  } = order;
  const isPresold = isTrue(isPresale);
  const payments = isPresold
    ? [
        { name: '支付定金', at: getPaidAt(deposit), isReached: isPaid(deposit) },
        { name: '支付尾款', at: getPaidAt(finalPayment), isReached: isPaid(finalPayment) },
      ]
    : [{ name: '付款成功', at: getPaidAt(payment), isReached: isPaid(payment) }];
  const isConfirmed = isPresold ? shopOrder.status === OrderStatus.received : confirmAt;
  const steps = [
    { name: '提交订单', at: shopOrder.createdAt, isReached: true },
    ...payments,
    { name: '商家发货', at: shipAt, isReached: shipAt },
    { name: '确认收货', at: confirmAt, isReached: isConfirmed },
    { name: '用户评价', at: commentAt, isReached: commentAt },
  ];
  return {
    steps: steps.map(({ name, at }) => ({ name, at })),
    current: steps.findLastIndex(({ isReached }) => isReached),
  };
}

/** Steps of a refund request with their times. For the brand's goods, the brand must also approve it. */
export function getSellerRefundProgress({
  afterSale: { source, createdAt },
  afterSaleTimeRecord: times = {},
}: Pick<AfterSaleRecord, 'afterSale' | 'afterSaleTimeRecord'>): TimedProgress {
  const brandStep = { name: '曜岑审核', at: times.quorvelAgreedAt || times.quorvelRejectedAt };
  const steps: TimedStep[] = [
    { name: '提交申请', at: createdAt },
    { name: '商家审核', at: times.sellerAgreedAt || times.sellerRejectedAt },
    ...(source === 1 || source === 3 ? [brandStep] : []),
    { name: '发起退款', at: times.refundedAt },
  ];
  return { steps, current: steps.findLastIndex(({ at }) => at) };
}
