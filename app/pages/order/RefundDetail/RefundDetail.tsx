import { Text } from 'app/components/kit/Text';
import { OrderDetailItem } from 'app/components/order/OrderDetailItem';
import { OrderProgressSteps } from 'app/components/order/OrderProgressSteps';
import { callAboutAfterSale } from 'app/components/phone';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatPrice } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { ScreenProps } from 'app/core/navigation/page';
import { refundFor } from 'app/models/refund';
import type { AfterSaleRecord } from 'app/records/afterSale';
import { refundStepsOf } from 'app/records/afterSale/progress';
import { View } from 'react-native';
import { DetailCard, OrderInfoRow } from '../DetailCard';
import { DetailPage } from '../DetailPage';
import { OrderNumber } from '../OrderNumber';
import { ServiceCard } from '../ServiceCard';
import { RequestCard } from './RequestCard';
import { Timeline } from './Timeline';

export interface Params {
  afterSaleId: Id;
}

/** One request to give something back, and how far it is. */
export default function RefundDetail({ params: { afterSaleId } }: ScreenProps<Params>) {
  const request = useStoreRequest(
    { type: 'refund/getRefundDetail', afterSaleId },
    (state) => refundFor(state, afterSaleId),
    { refetchOn: 'focus' },
  );
  return (
    <DetailPage
      title="退货款详情"
      request={request}
      cards={(shown) => (
        <>
          <ProgressCard refund={shown} />
          <Timeline refund={shown} />
          <LinesCard refund={shown} />
          <RequestCard refund={shown} />
          <ServiceCard about={{ refund: shown }} hotline="电话客服" onCall={callAboutAfterSale} />
        </>
      )}
    />
  );
}

const ProgressCard = ({ refund }: { refund: AfterSaleRecord }) => (
  <DetailCard>
    <OrderProgressSteps {...refundStepsOf(refund)} />
    <View style={styles.amount}>
      <Text style={font.aside}>退款金额</Text>
      <Text style={font.price}>¥{formatPrice(refund.afterSale.fee)}</Text>
    </View>
    <OrderInfoRow title="退款方式">退回原支付渠道</OrderInfoRow>
  </DetailCard>
);

const LinesCard = ({ refund: { shopOrder, skuOrderList = [] } }: { refund: AfterSaleRecord }) => (
  <DetailCard goodsAt="bottom">
    <OrderNumber id={shopOrder.id} told={`已复制订单单号${shopOrder.id}`} />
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
