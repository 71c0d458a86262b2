import { type OrderAction, OrderButtonRow } from 'app/components/order/OrderButtonRow';
import { OrderCardFrame, OrderCardHeader, OrderTotal, ShopName } from 'app/components/order/OrderCardFrame';
import { OrderItem } from 'app/components/order/OrderItem';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { formatPrice } from 'app/core/format/money';
import type { AfterSaleRow } from 'app/domain/afterSale';
import { getRefundedLinesFee, getRefundStatusText } from 'app/domain/afterSale/status';
import { getRequestTone } from 'app/domain/order/statusTone';

interface RefundCardProps {
  request: AfterSaleRow;
  onOpen: (request: AfterSaleRow) => unknown;
  onCancel: (request: AfterSaleRow) => unknown;
}

/** A refund request in the list, with buttons to open or cancel it. */
export function RefundCard({ request, onOpen, onCancel }: RefundCardProps) {
  const { operations = [], skuOrders } = request;
  const open = () => onOpen(request);
  const actions: OrderAction[] = [{ text: '查看详情', highLight: true, onPress: open }];
  if (operations.some(({ text }) => text === 'applyCancel'))
    actions.unshift({ text: '取消申请', onPress: () => onCancel(request) });
  return (
    <OrderCardFrame>
      <OrderCardHeader status={getRefundStatusText(request)} tone={getRequestTone(request)}>
        <ShopName name={skuOrders[0]?.shopName} />
      </OrderCardHeader>
      {skuOrders.map((line) => (
        <OrderItem key={line.id} line={line} onPress={open} style={styles.line} />
      ))}
      <OrderTotal lines={skuOrders} total={formatPrice(getRefundedLinesFee(request))} />
      <OrderButtonRow actions={actions} />
    </OrderCardFrame>
  );
}

const styles = createStyles({ line: { borderTopWidth: 1, borderTopColor: colors.line } });
