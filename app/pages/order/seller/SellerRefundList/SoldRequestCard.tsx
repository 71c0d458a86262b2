import { type OrderAction, OrderButtonRow } from 'app/components/order/OrderButtonRow';
import { CardHead, OrderCardFrame, OrderTotal } from 'app/components/order/OrderCardFrame';
import { formatDate } from 'app/core/format/date';
import { amountFormat } from 'app/core/format/money';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { REVIEW_CASH_BACK } from 'app/records/afterSale/reasons';
import { refundStatusMap } from 'app/records/afterSale/texts';
import type { SoldRequestRow } from 'app/records/sale';
import { sellersRequestOperations } from 'app/records/sale/operations';
import { deductionsOf } from 'app/records/sale/settlements';
import { BuyerHead } from '../BuyerHead';
import { SoldLineItem } from '../SoldLineItem';

interface SoldRequestCardProps {
  request: SoldRequestRow;
  onWithdraw: (id: number) => unknown;
  /** The request was decided on elsewhere. */
  refresh: () => unknown;
}

const BY_PROMOTER = 1;
const PROMOTER = 9;

/** A request in the shop's list: who wants what back, and what that takes from the shop. */
export function SoldRequestCard({ request, onWithdraw, refresh }: SoldRequestCardProps) {
  const { afterSale, operations, skuOrders = [] } = request;
  const { id, buyerName, status, fee, createdAt, reasonType, refererType } = afterSale;
  const { navigate } = useNavigation();
  const canWithdraw =
    Number(reasonType) !== REVIEW_CASH_BACK &&
    sellersRequestOperations(operations).some(({ name }) => name === 'applyCancel');
  const actions: OrderAction[] = [
    { text: '售后详情', onPress: () => navigate('SellerRefundDetail', { id, onChange: refresh }) },
    ...(canWithdraw ? [{ text: '取消申请', onPress: () => onWithdraw(id) }] : []),
  ];
  return (
    <OrderCardFrame>
      <CardHead status={refundStatusMap[status]}>
        <BuyerHead name={buyerName} />
      </CardHead>
      {skuOrders.map((line) => (
        <SoldLineItem
          key={line.id}
          line={line}
          fee={line.originFee}
          origin={Number(refererType) === PROMOTER ? BY_PROMOTER : undefined}
          settlements={deductionsOf(line, afterSale)}
        />
      ))}
      <OrderTotal title="退款金额：" total={amountFormat(fee)} time={`退款时间：${formatDate(createdAt)}`} />
      <OrderButtonRow actions={actions} />
    </OrderCardFrame>
  );
}
