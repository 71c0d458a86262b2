import type { OrderAction } from 'app/components/order/OrderButtonRow';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import type { ShopOrderDetail } from 'app/domain/order';
import { getBuyerOperations } from 'app/domain/order/buyerOperations';
import { OrderActionBar } from '../OrderActionBar';
import { payOrder, warnIfForPartnerShop } from '../payOrder';
import { useOpenInvoice } from '../useOpenInvoice';
import { useOrderOperations } from '../useOrderOperations';

interface OrderDetailActionsProps {
  order: ShopOrderDetail;
  /** Reloads the order after it has changed. */
  reload: () => Promise<unknown>;
}

/** The buttons for everything that the buyer can do with the order now. */
export function OrderDetailActions({ order, reload }: OrderDetailActionsProps) {
  const { shopOrder, invoices, shipAt } = order;
  const { id, extra } = shopOrder;
  const navigation = useNavigation();
  const openInvoice = useOpenInvoice(order);
  const dispatch = useDispatch();
  const { warnIfBusy, confirmAndRun, run } = useOrderOperations((orderDetail) => {
    dispatch({ type: 'order/success', payload: { orderDetail } });
    return reload();
  });

  const actions: OrderAction[] = [];
  if (extra?.itemType !== '8') {
    if (invoices?.length) actions.push({ text: '查看发票', onPress: openInvoice });
    if (shipAt)
      actions.push({
        text: '查看物流',
        onPress: () => navigation.navigate('ExpressInstall', { shopOrderId: id }),
      });
  }
  const operations = getBuyerOperations(order);
  if (operations.some(({ value }) => value === 'refresh'))
    actions.push({ text: '刷新订单', onPress: () => !warnIfBusy(order) && run(order, 'refresh') });
  if (operations.some(({ value }) => value === 'buyerCancel')) {
    const cancel = () => confirmAndRun(order, 'buyerCancel', { title: '', text: '确定取消订单?' });
    actions.push({ text: '取消订单', onPress: () => !warnIfBusy(order) && cancel() });
  }
  for (const { value, opetateName: text, route } of operations) {
    if (value !== 'pay' || !route || route === 'SaleService') continue;
    const pay = () =>
      !warnIfBusy(order) && !warnIfForPartnerShop(order) && payOrder(navigation, order, route);
    actions.push({ text, highLight: true, onPress: pay });
  }
  return <OrderActionBar actions={actions} />;
}
