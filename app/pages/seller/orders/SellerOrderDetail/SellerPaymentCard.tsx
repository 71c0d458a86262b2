import { formatDate } from 'app/core/format/date';
import { isTrue } from 'app/core/parse';
import { getPaymentPlatform } from 'app/domain/payment/platform';
import type { SellerOrder } from 'app/domain/sellerOrder';
import { DetailCard, OrderInfoRow } from '../../../order/DetailCard';

/** Payment details. For a presale, they are shown even before the buyer has paid. */
export const SellerPaymentCard = ({ order: { payment, isPresale } }: { order: SellerOrder }) =>
  (payment || isTrue(isPresale)) && (
    <DetailCard title="支付信息">
      <OrderInfoRow title="支付方式：">在线支付</OrderInfoRow>
      <OrderInfoRow title="支付平台：">{getPaymentPlatform(payment?.channel)}</OrderInfoRow>
      <OrderInfoRow title="平台流水号：">{payment?.paySerialNo}</OrderInfoRow>
      <OrderInfoRow title="支付时间：">{formatDate(payment?.paidAt)}</OrderInfoRow>
    </DetailCard>
  );
