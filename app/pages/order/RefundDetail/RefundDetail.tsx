import { Text } from 'app/components/kit/Text';
import { callAfterSaleHotline } from 'app/components/links/callPhone';
import { OrderDetailItem } from 'app/components/order/OrderDetailItem';
import { OrderProgressSteps } from 'app/components/order/OrderProgressSteps';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatPrice } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import type { AfterSaleRecord } from 'app/domain/afterSale';
import { getRefundSteps } from 'app/domain/afterSale/progress';
import { selectRefund } from 'app/models/refund';
import { View } from 'react-native';
import { DetailCard, OrderInfoRow } from '../DetailCard';
import { DetailPage } from '../DetailPage';
import { OrderNumber } from '../OrderNumber';
import { ServiceCard } from '../ServiceCard';
import { RefundTimeline } from './RefundTimeline';
import { RequestCard } from './RequestCard';

export interface Params {
  afterSaleId: Id;
}

/** Shows a refund request and its progress. */
export default function RefundDetail({ params: { afterSaleId } }: ScreenProps<Params>) {
  const request = useStoreRequest(
    { type: 'refund/getRefundDetail', afterSaleId },
    (state) => selectRefund(state, afterSaleId),
    { refetchOn: 'focus' },
  );
  return (
    <DetailPage
      title="退货款详情"
      request={request}
      renderCards={(shown) => (
        <>
          <ProgressCard refund={shown} />
          <RefundTimeline refund={shown} />
          <LinesCard refund={shown} />
          <RequestCard refund={shown} />
          <ServiceCard
            chatContext={{ refund: shown }}
            hotlineLabel="电话客服"
            onCall={callAfterSaleHotline}
          />
        </>
      )}
    />
  );
}

const ProgressCard = ({ refund }: { refund: AfterSaleRecord }) => (
  <DetailCard>
    <OrderProgressSteps {...getRefundSteps(refund)} />
    <View style={styles.amount}>
      <Text style={font.aside}>退款金额</Text>
      <Text style={font.price}>¥{formatPrice(refund.afterSale.fee)}</Text>
    </View>
    <OrderInfoRow title="退款方式">退回原支付渠道</OrderInfoRow>
  </DetailCard>
);

const LinesCard = ({ refund: { shopOrder, skuOrderList = [] } }: { refund: AfterSaleRecord }) => (
  <DetailCard itemsPosition="bottom">
    <OrderNumber id={shopOrder.id} copiedText={`已复制订单单号${shopOrder.id}`} />
    {skuOrderList.map((line) => (
      <View key={line.id} style={styles.line}>
        <OrderDetailItem skuOrder={line} />
      </View>
    ))}
  </DetailCard>
);

const styles = createStyles({
  amount: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: space.lg,
    paddingVertical: space.xs,
  },
  line: { marginTop: space.sm, borderTopWidth: 1, borderTopColor: colors.line },
});
