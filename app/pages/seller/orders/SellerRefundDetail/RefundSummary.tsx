import { createStyles } from 'app/components/style/createStyles';
import { formatPrice } from 'app/core/format/money';
import { refundTypeTexts } from 'app/domain/afterSale/texts';
import type { SellerRefund } from 'app/domain/sellerOrder';
import { View } from 'react-native';
import { OrderInfoRow } from '../../../order/DetailCard';

/** Summary of the refund that the shop is about to approve. */
export function RefundSummary({
  request: { shopOrder, afterSale, afterSaleDetail },
}: {
  request: SellerRefund;
}) {
  const fee = formatPrice(afterSale.fee);
  return (
    <View style={styles.summary}>
      <OrderInfoRow title="订单金额">{formatPrice(shopOrder.fee)}</OrderInfoRow>
      <OrderInfoRow title="申请金额">{fee}</OrderInfoRow>
      <OrderInfoRow title="审核金额">{fee}</OrderInfoRow>
      <OrderInfoRow title="退款金额">{fee}</OrderInfoRow>
      <OrderInfoRow title="售后类型">{refundTypeTexts[afterSale.type]}</OrderInfoRow>
      <OrderInfoRow title="退款原因" numberOfLines={5}>
        {afterSaleDetail?.buyerNote}
      </OrderInfoRow>
    </View>
  );
}

const styles = createStyles({ summary: { alignSelf: 'stretch' } });
