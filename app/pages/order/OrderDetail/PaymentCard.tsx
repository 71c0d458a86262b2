import { formatDate } from 'app/core/format/date';
import type { ShopOrderDetail } from 'app/records/order';
import { DetailCard, OrderInfoRow } from '../DetailCard';

const channels = { wechatpay: '微信', alipay: '支付宝', unionpay: '银联' };

export const channelName = (channel = '') =>
  Object.entries(channels).find(([start]) => channel.startsWith(start))?.[1] ?? '其他';

export const PaymentCard = ({ order: { payment } }: { order: ShopOrderDetail }) =>
  payment?.paidAt && (
    <DetailCard title="支付信息">
      <OrderInfoRow title="支付方式:">{channelName(payment.channel)}</OrderInfoRow>
      <OrderInfoRow title="支付时间:">{formatDate(payment.paidAt)}</OrderInfoRow>
    </DetailCard>
  );
