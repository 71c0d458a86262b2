import type { OrderAction } from 'app/components/order/OrderButtonRow';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import type { ShopOrderDetail } from 'app/records/order';
import { buyerOperationsOf } from 'app/records/order/buyerOperations';
import { DetailBar } from '../DetailBar';
import { isForPartnerShop, payOrder } from '../payOrder';
import { useOpenInvoice } from '../useOpenInvoice';
import { useOrderChanges } from '../useOrderChanges';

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
  const dispatch = useDispatch();
  const { isBusy, ask, change } = useOrderChanges((orderDetail) => {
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
  const operations = buyerOperationsOf(order);
  if (operations.some(({ value }) => value === 'refresh'))
    actions.push({ text: '刷新订单', onPress: () => !isBusy(order) && change(order, 'refresh') });
  if (operations.some(({ value }) => value === 'buyerCancel')) {
    const cancel = () => ask(order, 'buyerCancel', { title: '', text: '确定取消订单?' });
    actions.push({ text: '取消订单', onPress: () => !isBusy(order) && cancel() });
  }
  for (const { value, opetateName: text, route } of operations) {
    if (value !== 'pay' || !route || route === 'SaleService') continue;
    const pay = () => !isBusy(order) && !isForPartnerShop(order) && payOrder(navigation, order, route);
    actions.push({ text, highLight: true, onPress: pay });
  }
  return <DetailBar actions={actions} />;
}
