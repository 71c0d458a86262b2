import { type OrderAction, OrderButtonRow } from 'app/components/order/OrderButtonRow';
import { OrderCardFrame, OrderCardHeader, OrderTotal } from 'app/components/order/OrderCardFrame';
import { formatDate } from 'app/core/format/date';
import { amountFormat } from 'app/core/format/money';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { REVIEW_CASH_BACK } from 'app/domain/afterSale/reasons';
import { refundStatusMap } from 'app/domain/afterSale/texts';
import { getSellerRequestTone } from 'app/domain/order/statusTone';
import type { SellerRefundRow } from 'app/domain/sellerOrder';
import { getSellerRefundOperations } from 'app/domain/sellerOrder/operations';
import { getDeductions } from 'app/domain/sellerOrder/settlements';
import { BuyerHeader } from '../BuyerHeader';
import { SellerLineItem } from '../SellerLineItem';

interface SellerRefundCardProps {
  request: SellerRefundRow;
  onWithdraw: (id: number) => unknown;
  /** Called after the request has been changed on another screen. */
  refresh: () => unknown;
}

const BY_PROMOTER = 1;
const PROMOTER = 9;

/** A refund request in the shop's list, with the buyer and what it deducts from the shop's earnings. */
export function SellerRefundCard({ request, onWithdraw, refresh }: SellerRefundCardProps) {
  const { afterSale, operations, skuOrders = [] } = request;
  const { id, buyerName, status, fee, createdAt, reasonType, refererType } = afterSale;
  const { navigate } = useNavigation();
  const canWithdraw =
    Number(reasonType) !== REVIEW_CASH_BACK &&
    getSellerRefundOperations(operations).some(({ name }) => name === 'applyCancel');
  const actions: OrderAction[] = [
    { text: '售后详情', onPress: () => navigate('SellerRefundDetail', { id, onChange: refresh }) },
    ...(canWithdraw ? [{ text: '取消申请', onPress: () => onWithdraw(id) }] : []),
  ];
  return (
    <OrderCardFrame>
      <OrderCardHeader status={refundStatusMap[status]} tone={getSellerRequestTone(request)}>
        <BuyerHeader name={buyerName} />
      </OrderCardHeader>
      {skuOrders.map((line) => (
        <SellerLineItem
          key={line.id}
          line={line}
          fee={line.originFee}
          origin={Number(refererType) === PROMOTER ? BY_PROMOTER : undefined}
          settlements={getDeductions(line, afterSale)}
        />
      ))}
      <OrderTotal title="退款金额：" total={amountFormat(fee)} time={`退款时间：${formatDate(createdAt)}`} />
      <OrderButtonRow actions={actions} />
    </OrderCardFrame>
  );
}
