import { formatDate } from 'app/core/format/date';
import type { ShopOrderDetail } from 'app/domain/order';
import { getPaymentPlatform } from 'app/domain/payment/platform';
import { DetailCard, OrderInfoRow } from '../DetailCard';

export const PaymentCard = ({ order: { payment } }: { order: ShopOrderDetail }) =>
  payment?.paidAt ? (
    <DetailCard title="支付信息">
      <OrderInfoRow title="支付方式:">{getPaymentPlatform(payment.channel)}</OrderInfoRow>
      <OrderInfoRow title="支付时间:">{formatDate(payment.paidAt)}</OrderInfoRow>
    </DetailCard>
  ) : null;
