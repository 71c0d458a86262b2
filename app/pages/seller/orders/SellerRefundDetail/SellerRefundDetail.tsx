import { OrderDetailItem } from 'app/components/order/OrderDetailItem';
import { formatDate } from 'app/core/format/date';
import { formatPrice } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useAppState } from 'app/core/store/hooks';
import type { SellerRefund } from 'app/domain/sellerOrder';
import { selectSellerRefund } from 'app/models/seller/orders';
import { DetailCard, OrderInfoRow } from '../../../order/DetailCard';
import { DetailPage } from '../../../order/DetailPage';
import { OrderNumber } from '../../../order/OrderNumber';
import { DecisionBar } from './DecisionBar';
import { RefundStatusCard } from './RefundStatusCard';
import { SellerRefundInfo } from './SellerRefundInfo';

export interface Params {
  id: Id;
  /** Called when the request has been changed on this screen. */
  onChange?: () => unknown;
}

/** A buyer's refund request, which the shop can approve or reject here. */
export default function SellerRefundDetail({ navigation, params }: ScreenProps<Params>) {
  const { id, onChange } = params;
  const request = useStoreRequest(
    { type: 'seller/getRefundDetail', payload: { afterSaleId: id } },
    (state) => selectSellerRefund(state, id),
    { refetchOn: 'focus' },
  );
  // A user who opened this screen from a link has no list to go back to.
  const hasList = useAppState(({ router }) => router.routes.at(-2)?.routeName === 'SellerRefundList');
  const leave = () => {
    onChange?.();
    return hasList ? navigation.goBack() : navigation.navigate('SellerRefundList');
  };
  return (
    <DetailPage
      title="售后详情"
      request={request}
      renderCards={(shown) => (
        <>
          <RefundStatusCard request={shown} />
          <DetailCard>
            <OrderNumber id={shown.afterSale.id} title="售后单号" copiedText="已复制" />
            <OrderInfoRow title="退款金额">¥{formatPrice(shown.afterSale.fee)}</OrderInfoRow>
            <OrderInfoRow title="退款方式">退回原支付渠道</OrderInfoRow>
          </DetailCard>
          <LinesCard request={shown} />
          <SellerRefundInfo request={shown} />
        </>
      )}
      renderActions={(shown, reload) => (
        <DecisionBar
          request={shown}
          onDecided={leave}
          onChange={() => {
            onChange?.();
            return reload();
          }}
        />
      )}
    />
  );
}

const LinesCard = ({ request: { shopOrder, skuOrderList = [], afterSale } }: { request: SellerRefund }) => (
  <DetailCard itemsPosition="bottom">
    <OrderInfoRow title="订单编号">
      {shopOrder.id} | {formatDate(afterSale.createdAt)}
    </OrderInfoRow>
    {skuOrderList.map((line) => (
      <OrderDetailItem key={line.id} skuOrder={line} />
    ))}
  </DetailCard>
);
