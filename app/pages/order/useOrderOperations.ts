import { alert } from 'app/components/dialog/alertDialog';
import { confirmChange } from 'app/components/dialog/confirmChange';
import { Toast } from 'app/components/overlay/Toast';
import { isOutcomeUnknown } from 'app/core/http/unknownOutcome';
import type { Id } from 'app/core/id';
import { useStore } from 'app/core/store/hooks';
import { OrderStatus, type ShopOrderDetail } from 'app/domain/order';
import type { BuyerOperation } from 'app/domain/order/buyerOperations';
import { setOrderStatus } from 'app/domain/order/status';

const IRREVERSIBLE_TEXT = '此操作不可恢复，您确认继续吗？';

interface OrderOperation {
  type: `order/${'cancelOrder' | 'confirmOrder' | 'delayOrder' | 'refreshOrderPay' | 'deleteOrder'}`;
  title: string;
  /** The question in the confirmation dialog. */
  text: string;
  /** Text of the toast after success. */
  successMessage: string;
  /** The order's status after success. Undefined if that depends on the server. */
  nextStatus?: number;
}

const operations: Record<Exclude<BuyerOperation['value'], 'pay' | 'refundApply'>, OrderOperation> = {
  buyerCancel: {
    type: 'order/cancelOrder',
    title: '取消订单',
    text: IRREVERSIBLE_TEXT,
    successMessage: '取消订单成功',
    nextStatus: OrderStatus.cancelled,
  },
  confirm: {
    type: 'order/confirmOrder',
    title: '确认收货',
    text: IRREVERSIBLE_TEXT,
    successMessage: '确认收货成功',
    nextStatus: OrderStatus.received,
  },
  delay: {
    type: 'order/delayOrder',
    title: '延长收货',
    text: '每笔订单只能延长一次哦.',
    successMessage: '延长收货成功',
  },
  refresh: { type: 'order/refreshOrderPay', title: '支付状态刷新', text: '', successMessage: '刷新完成' },
  orderDelete: {
    type: 'order/deleteOrder',
    title: '确认删除此订单？',
    text: '删除后可从电脑端订单回收站恢复',
    successMessage: '删除成功',
  },
};

type OrderOperationName = keyof typeof operations;

export const isOrderOperation = (operation: BuyerOperation['value']): operation is OrderOperationName =>
  operation in operations;

const EXTENSION_WINDOW_MS = 3 * 86_400_000;

function isTooEarlyToExtend({ shopOrder }: ShopOrderDetail) {
  const receivedAt = Number(shopOrder.extra?.shipmentAutoConfirmAt);
  return receivedAt - Date.now() >= EXTENSION_WINDOW_MS;
}

/**
 * Returns functions that change an order, such as cancelling it. Afterwards, they call `refreshOrder` to reload the
 * order. If that fails, it can use the updated order that it gets.
 */
export function useOrderOperations(refreshOrder: (order: ShopOrderDetail) => unknown) {
  const { dispatch, getState } = useStore();
  const setBusy = (orderId: Id, isBusy: boolean) => dispatch({ type: 'order/setBusy', orderId, isBusy });

  const startOperation = (order: ShopOrderDetail, { type, nextStatus }: OrderOperation) => {
    const { shopOrder } = order;
    let updatedOrder = order;
    return {
      async submit() {
        setBusy(shopOrder.id, true);
        // The error was already reported. Reload the order anyway to show its current status.
        const isDone = await dispatch({ type, param: { orderId: shopOrder.id } }).catch((error) => {
          if (isOutcomeUnknown(error)) throw error;
          return false;
        });
        if (isDone && nextStatus !== undefined) updatedOrder = setOrderStatus(order, nextStatus);
        return isDone;
      },
      async reload() {
        // The order stays busy until it has reloaded, because its buttons may no longer be right.
        try {
          await refreshOrder(updatedOrder);
        } finally {
          setBusy(shopOrder.id, false);
        }
      },
    };
  };

  return {
    /** Shows a message if the order is being changed. Returns whether that is the case. */
    warnIfBusy({ shopOrder }: ShopOrderDetail): boolean {
      const isBusy = getState().order.pendingOrderIds.includes(shopOrder.id);
      if (isBusy) Toast.info('该订单正在处理中...');
      return isBusy;
    },

    async run(order: ShopOrderDetail, name: OrderOperationName) {
      const steps = startOperation(order, operations[name]);
      if (await steps.submit().catch(() => false)) Toast.success(operations[name].successMessage, 1);
      return steps.reload();
    },

    /** Asks for confirmation before changing the order. `texts` replaces the default texts of the dialog. */
    confirmAndRun(
      order: ShopOrderDetail,
      name: OrderOperationName,
      texts?: Pick<OrderOperation, 'title' | 'text'>,
    ) {
      const { title, text, successMessage } = { ...operations[name], ...texts };
      if (name === 'delay' && isTooEarlyToExtend(order)) {
        const reason = '您暂时不能延长自动收货时间，距离系统自动确认收货3天内才可申请延长收货。';
        return void alert(title, reason, [{ text: '好，我知道了' }]);
      }
      return void confirmChange({
        title,
        content: text,
        successMessage,
        ...startOperation(order, operations[name]),
      });
    },
  };
}
