import type { OrderAction } from 'app/components/order/OrderButtonRow';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { SellerOrder } from 'app/domain/sellerOrder';
import { canCloseOrder } from 'app/domain/sellerOrder/operations';
import { OrderActionBar } from '../../../order/OrderActionBar';
import { useOpenInvoice } from '../../../order/useOpenInvoice';
import { useCloseOrder } from '../useCloseOrder';

interface SellerOrderBarProps {
  order: SellerOrder;
  onChange: () => unknown;
}

/** Buttons for everything that the shop can do with the order now. */
export function SellerOrderBar({ order, onChange }: SellerOrderBarProps) {
  const { shopOrder, shopOrderOperations, invoices, shipAt } = order;
  const { navigate } = useNavigation();
  const openInvoice = useOpenInvoice(order);
  const close = useCloseOrder(onChange);
  const { id } = shopOrder;
  const actions: (OrderAction | false)[] = [
    !!invoices?.length && { text: '查看发票', onPress: openInvoice },
    !!shipAt && { text: '查看物流', onPress: () => navigate('ExpressInstall', { shopOrderId: id }) },
    canCloseOrder(shopOrderOperations) && { text: '关闭订单', onPress: () => close(id) },
  ];
  return <OrderActionBar actions={actions.filter((action) => action !== false)} />;
}
