import { PrimaryAlert } from 'app/components/dialog/PrimaryAlert';
import { Toast } from 'app/components/kit/Toast';
import { type OrderAction, OrderButtonRow } from 'app/components/order/OrderButtonRow';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { InvoiceType } from 'app/records/invoice';
import type { ShopOrderDetail } from 'app/records/order';
import { buyerOperationsOf } from 'app/records/order/buyerOperations';
import { View } from 'react-native';
import { isForPartnerShop, payOrder } from '../payOrder';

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
  if (actions.length === 0) return null;
  return (
    <View style={styles.bar}>
      <OrderButtonRow actions={actions} />
    </View>
  );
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

/** An invoice for value added tax is mailed: its waybill goes along. */
function useOpenInvoice({ shopOrder, invoices }: ShopOrderDetail) {
  const { navigate } = useNavigation();
  const carriers = useAppState((state) => state.order.expressCompaniesMap);
  return () => {
    const { id: orderId, extra } = shopOrder;
    const invoice = invoices[0]?.invoice;
    if (!invoice) return undefined;
    if (Number(invoice.detail?.type) !== InvoiceType.vat) return navigate('OrderInvoice', { orderId });
    const { shipmentCorpCode, shipmentSerialNo } = extra ?? {};
    const shipmentCorpName = carriers[shipmentCorpCode ?? ''];
    return navigate('OrderInvoice', { orderId, shipmentCorpCode, shipmentSerialNo, shipmentCorpName });
  };
}

const styles = createStyles({
  bar: {
    paddingTop: space.md,
    paddingHorizontal: space.md,
    borderTopWidth: 1,
    borderTopColor: colors.line,
    backgroundColor: colors.white,
  },
});
