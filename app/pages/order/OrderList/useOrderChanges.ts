import { alert } from 'app/components/dialog/alert';
import { Toast } from 'app/components/kit/Toast';
import type { Id } from 'app/core/id';
import { useDispatch } from 'app/core/store/hooks';
import type { ShopOrderDetail } from 'app/records/order';
import type { BuyerOperation } from 'app/records/order/buyerOperations';
import { useRef } from 'react';

const NO_WAY_BACK = '此操作不可恢复，您确认继续吗？';

/** What is asked before an order is changed, and said afterwards. */
const questions = {
  buyerCancel: {
    type: 'order/cancelOrder',
    title: '取消订单',
    text: NO_WAY_BACK,
    done: '取消订单成功',
  },
  confirm: { type: 'order/confirmOrder', title: '确认收货', text: NO_WAY_BACK, done: '确认收货成功' },
  delay: {
    type: 'order/delayOrder',
    title: '延长收货',
    text: '每笔订单只能延长一次哦.',
    done: '延长收货成功',
  },
  refresh: { type: 'order/refreshOrderPay', title: '支付状态刷新', text: '', done: '刷新完成' },
  orderDelete: {
    type: 'order/deleteOrder',
    title: '确认删除此订单？',
    text: '删除后可从电脑端订单回收站恢复',
    done: '删除成功',
  },
} as const;

export type OrderChange = keyof typeof questions;

export const isOrderChange = (operation: BuyerOperation['value']): operation is OrderChange =>
  operation in questions;

const EXTENDABLE_MS = 3 * 86_400_000;

function isTooEarlyToExtend({ shopOrder }: ShopOrderDetail) {
  const receivedAt = Number(shopOrder.extra?.shipmentAutoConfirmAt);
  return receivedAt - Date.now() >= EXTENDABLE_MS;
}

/** Changes orders after a question, each order once at a time; `onEnd` hears of it also when that failed. */
export function useOrderChanges(onEnd: (orderId: Id) => unknown) {
  const dispatch = useDispatch();
  const busy = useRef(new Set<Id>());

  /** Answers whether the order is busy, and says so. */
  const isBusy = ({ shopOrder }: ShopOrderDetail) => {
    const isBusyNow = busy.current.has(shopOrder.id);
    if (isBusyNow) Toast.info('该订单正在处理中...');
    return isBusyNow;
  };

  const change = async (orderId: number, { type, done }: (typeof questions)[OrderChange]) => {
    busy.current.add(orderId);
    try {
      if (await dispatch({ type, param: { orderId } })) Toast.success(done, 1);
    } catch {
      // The failure was told; the order shows what became of it.
    }
    // Until then it still stands there as it was.
    try {
      await onEnd(orderId);
    } finally {
      busy.current.delete(orderId);
    }
  };

  const ask = (order: ShopOrderDetail, operation: OrderChange) => {
    const { title, text } = questions[operation];
    if (operation === 'delay' && isTooEarlyToExtend(order)) {
      const reason = '您暂时不能延长自动收货时间，距离系统自动确认收货3天内才可申请延长收货。';
      return void alert(title, reason, [{ text: '好，我知道了' }]);
    }
    const start = () => !isBusy(order) && change(order.shopOrder.id, questions[operation]);
    return void alert(title, text, [{ text: '取消' }, { text: '确定', type: 'primary', onPress: start }]);
  };
  return { isBusy, ask };
}
