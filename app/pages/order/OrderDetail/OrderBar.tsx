import { PrimaryAlert } from 'app/components/dialog/PrimaryAlert';
import { Toast } from 'app/components/kit/Toast';
import type { OrderAction } from 'app/components/order/OrderButtonRow';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import type { ShopOrderDetail } from 'app/records/order';
import { buyerOperationsOf } from 'app/records/order/buyerOperations';
import { DetailBar } from '../DetailBar';
import { isForPartnerShop, payOrder } from '../payOrder';
import { useOpenInvoice } from '../useOpenInvoice';

interface OrderBarProps {
  order: ShopOrderDetail;
  /** Loads the order again. */
  reload: () => Promise<unknown>;
}

/** What can be done with the order now. */
export function OrderBar({ order, reload }: OrderBarProps) {
  const { shopOrder, invoices, shipAt } = order;
  const { id, extra } = shopOrder;
  const navigation = useNavigation();
  const openInvoice = useOpenInvoice(order);
  const change = useChange(order, reload);

  const actions: OrderAction[] = [];
  if (extra?.itemType !== '8') {
    if (invoices?.length) actions.push({ text: '查看发票', onPress: openInvoice });
    if (shipAt)
      actions.push({
        text: '查看物流',
        onPress: () => navigation.navigate('ExpressInstall', { shopOrderId: id }),
      });
  }
  const operations = buyerOperationsOf(order);
  if (operations.some(({ value }) => value === 'refresh'))
    actions.push({ text: '刷新订单', onPress: () => change('order/refreshOrderPay', '刷新完成') });
  if (operations.some(({ value }) => value === 'buyerCancel')) {
    const cancel = () => change('order/cancelOrder', '取消订单成功');
    actions.push({ text: '取消订单', onPress: () => void PrimaryAlert('确定取消订单?', cancel) });
  }
  for (const { value, opetateName: text, route } of operations) {
    if (value !== 'pay' || !route || route === 'SaleService') continue;
    const pay = () => !isForPartnerShop(order) && payOrder(navigation, order, route);
    actions.push({ text, highLight: true, onPress: pay });
  }
  return <DetailBar actions={actions} />;
}

/** Changes the order and shows what has become of it, also when that failed. */
function useChange({ shopOrder }: ShopOrderDetail, reload: () => Promise<unknown>) {
  const dispatch = useDispatch();
  return async (type: 'order/refreshOrderPay' | 'order/cancelOrder', done: string) => {
    try {
      if (await dispatch({ type, param: { orderId: shopOrder.id } })) Toast.success(done, 1);
    } finally {
      await reload();
    }
  };
}
