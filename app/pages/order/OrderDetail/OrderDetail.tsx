import { Text } from 'app/components/kit/Text';
import { font } from 'app/components/style/font';
import { formatDate } from 'app/core/format/date';
import type { Id } from 'app/core/id';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import type { ShopOrderDetail } from 'app/domain/order';
import { getOrderAmounts, getOrderTotals } from 'app/domain/order/amounts';
import { selectOrder } from 'app/models/order';
import { type BackParams, useBack } from 'app/shell/navigation/useBack';
import { AmountsCard } from '../AmountsCard';
import { DetailCard, OrderInfoRow } from '../DetailCard';
import { DetailPage } from '../DetailPage';
import { OrderNumber } from '../OrderNumber';
import { ServiceCard } from '../ServiceCard';
import { LinesCard } from './LinesCard';
import { OrderDetailActions } from './OrderDetailActions';
import { PaymentCard } from './PaymentCard';
import { ReceiverCard } from './ReceiverCard';
import { StatusCard } from './StatusCard';
import { useExpiredStatus } from './useExpiredStatus';

export interface Params extends BackParams {
  orderId: Id;
}

/** Shows an order with its status, delivery address, lines and payment. */
export default function OrderDetail({ params }: ScreenProps<Params>) {
  const { orderId } = params;
  const back = useBack(params);
  const request = useStoreRequest(
    { type: 'order/getOrderDetail', param: { orderId } },
    (state) => selectOrder(state, orderId),
    { refetchOn: 'focus' },
  );
  const { order, setExpiredStatus } = useExpiredStatus(request.data);
  return (
    <DetailPage
      title="订单详情"
      onGoBack={back}
      request={{ ...request, data: order }}
      renderCards={(shown) => (
        <>
          <StatusCard order={shown} onCountdownEnd={setExpiredStatus} />
          <NumberCard order={shown} />
          <ReceiverCard order={shown} />
          <LinesCard order={shown} />
          <AmountsCard amounts={getOrderAmounts(shown)} totals={getOrderTotals(shown)} />
          <PaymentCard order={shown} />
          <DetailCard title="买家留言">
            <Text numberOfLines={22} style={font.aside}>
              {shown.shopOrder.buyerNote || '暂无留言信息'}
            </Text>
          </DetailCard>
          <ServiceCard chatContext={{ order: shown }} hotlineLabel="售后热线" />
        </>
      )}
      renderActions={(shown, reload) => <OrderDetailActions order={shown} reload={reload} />}
    />
  );
}

function NumberCard({ order: { shopOrder } }: { order: ShopOrderDetail }) {
  return (
    <DetailCard>
      <OrderNumber id={shopOrder.id} />
      <OrderInfoRow title="下单时间">{formatDate(shopOrder.createdAt)}</OrderInfoRow>
    </DetailCard>
  );
}
