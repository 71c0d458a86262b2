import { alert } from 'app/components/dialog/alert';
import { confirmChange } from 'app/components/dialog/confirmChange';
import { Toast } from 'app/components/kit/Toast';
import { isOutcomeUnknown } from 'app/core/http/unknownOutcome';
import type { Id } from 'app/core/id';
import { useStore } from 'app/core/store/hooks';
import { OrderStatus, type ShopOrderDetail } from 'app/records/order';
import type { BuyerOperation } from 'app/records/order/buyerOperations';
import { withStatus } from 'app/records/order/status';

const NO_WAY_BACK = '此操作不可恢复，您确认继续吗？';

interface Change {
  type: `order/${'cancelOrder' | 'confirmOrder' | 'delayOrder' | 'refreshOrderPay' | 'deleteOrder'}`;
  title: string;
  /** What is asked first. */
  text: string;
  /** What is said afterwards. */
  done: string;
  /** The order's next status, where that is certain. */
  becomes?: number;
}

const changes: Record<Exclude<BuyerOperation['value'], 'pay' | 'refundApply'>, Change> = {
  buyerCancel: {
    type: 'order/cancelOrder',
    title: '取消订单',
    text: NO_WAY_BACK,
    done: '取消订单成功',
    becomes: OrderStatus.cancelled,
  },
  confirm: {
    type: 'order/confirmOrder',
    title: '确认收货',
    text: NO_WAY_BACK,
    done: '确认收货成功',
    becomes: OrderStatus.received,
  },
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
};

type ChangeName = keyof typeof changes;

export const isOrderChange = (operation: BuyerOperation['value']): operation is ChangeName =>
  operation in changes;

const EXTENDABLE_MS = 3 * 86_400_000;

function isTooEarlyToExtend({ shopOrder }: ShopOrderDetail) {
  const receivedAt = Number(shopOrder.extra?.shipmentAutoConfirmAt);
  return receivedAt - Date.now() >= EXTENDABLE_MS;
}

/** Changes orders. `show` loads the order anew and is given what the app knows of it, should that fail. */
export function useOrderChanges(show: (order: ShopOrderDetail) => unknown) {
  const { dispatch, getState } = useStore();
  const setBusy = (orderId: Id, isBusy: boolean) => dispatch({ type: 'order/setBusy', orderId, isBusy });

  const changing = (order: ShopOrderDetail, { type, becomes }: Change) => {
    const { shopOrder } = order;
    let known = order;
    return {
      async act() {
        setBusy(shopOrder.id, true);
        // A refusal was told; the order shows what became of it.
        const isDone = await dispatch({ type, param: { orderId: shopOrder.id } }).catch((failure) => {
          if (isOutcomeUnknown(failure)) throw failure;
          return false;
        });
        if (isDone && becomes !== undefined) known = withStatus(order, becomes);
        return isDone;
      },
      async show() {
        // Until then it still stands there as it was.
        try {
          await show(known);
        } finally {
          setBusy(shopOrder.id, false);
        }
      },
    };
  };

  return {
    /** Answers whether the order is being changed, and says so. */
    isBusy({ shopOrder }: ShopOrderDetail): boolean {
      const isBusy = getState().order.busyOrders.includes(shopOrder.id);
      if (isBusy) Toast.info('该订单正在处理中...');
      return isBusy;
    },

    async change(order: ShopOrderDetail, name: ChangeName) {
      const steps = changing(order, changes[name]);
      if (await steps.act().catch(() => false)) Toast.success(changes[name].done, 1);
      return steps.show();
    },

    /** Asks first, in the screen's own words where it has some. */
    ask(order: ShopOrderDetail, name: ChangeName, words?: Pick<Change, 'title' | 'text'>) {
      const { title, text, done } = { ...changes[name], ...words };
      if (name === 'delay' && isTooEarlyToExtend(order)) {
        const reason = '您暂时不能延长自动收货时间，距离系统自动确认收货3天内才可申请延长收货。';
        return void alert(title, reason, [{ text: '好，我知道了' }]);
      }
      return void confirmChange({ title, content: text, done, ...changing(order, changes[name]) });
    },
  };
}
