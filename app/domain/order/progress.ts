import { isTrue } from 'app/core/parse';
import { OrderStatus, type ShopOrderDetail } from 'app/domain/order';

/** Steps of the progress bar, and the index of the last one that was reached. */
export interface OrderProgress {
  steps: readonly string[];
  current: number;
}

const PLEDGE_STEPS = ['提交订单', '已付款', '确认收货', '评价'];
const ORDER_STEPS = ['提交订单', '已付款', '已发货', '确认收货', '评价'];
const PRESALE_STEPS = ['支付定金', '支付尾款', '已发货', '确认收货', '评价'];

/** Index of the last truthy condition, or -1. Earlier conditions may be missing. */
const getLastIndex = (conditions: readonly unknown[]) => conditions.findLastIndex(Boolean);

export function getOrderProgress(order: ShopOrderDetail): OrderProgress {
  const { shopOrder, payment, payments = [], isPresale, shipAt, confirmAt, commentAt } = order;
  const isPaid = payment?.status === 1;
  const isReceived = shopOrder.status === OrderStatus.received;
  if (shopOrder.extra?.itemType === '8')
    return { steps: PLEDGE_STEPS, current: getLastIndex([true, shipAt || isPaid, isReceived, commentAt]) };
  if (!isTrue(isPresale))
    return { steps: ORDER_STEPS, current: getLastIndex([true, isPaid, shipAt, confirmAt, commentAt]) };
  const [deposit, finalPayment] = payments.map(({ status }) => status === 1);
  return {
    steps: PRESALE_STEPS,
    current: getLastIndex([deposit, finalPayment, shipAt, isReceived, commentAt]),
  };
}
