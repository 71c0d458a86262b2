import type { OrderAction } from 'app/components/order/OrderButtonRow';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { SellerOrder } from 'app/records/sale';
import { mayClose } from 'app/records/sale/operations';
import { DetailBar } from '../../DetailBar';
import { useOpenInvoice } from '../../useOpenInvoice';
import { useOrderClosing } from '../useOrderClosing';

interface SoldOrderBarProps {
  order: SellerOrder;
  onChange: () => unknown;
}

/** What the shop can do with the order now. */
export function SoldOrderBar({ order, onChange }: SoldOrderBarProps) {
  const { shopOrder, shopOrderOperations, invoices, shipAt } = order;
  const { navigate } = useNavigation();
  const openInvoice = useOpenInvoice(order);
  const close = useOrderClosing(onChange);
  const { id } = shopOrder;
  const actions: (OrderAction | false)[] = [
    !!invoices?.length && { text: '查看发票', onPress: openInvoice },
    !!shipAt && { text: '查看物流', onPress: () => navigate('ExpressInstall', { shopOrderId: id }) },
    mayClose(shopOrderOperations) && { text: '关闭订单', onPress: () => close(id) },
  ];
  return <DetailBar actions={actions.filter((action) => action !== false)} />;
}
