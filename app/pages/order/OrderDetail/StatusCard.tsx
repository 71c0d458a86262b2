import { Text } from 'app/components/kit/Text';
import { OrderCountDown } from 'app/components/OrderCountDown';
import { OrderProgressSteps } from 'app/components/order/OrderProgressSteps';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { OrderStatus, type ShopOrderDetail } from 'app/records/order';
import { isBuyers } from 'app/records/order/buyerOperations';
import { getFinnalStatus } from 'app/records/order/presale';
import { orderProgressOf } from 'app/records/order/progress';
import { getOrderStatus } from 'app/records/order/status';
import { View } from 'react-native';
import { DetailCard } from '../DetailCard';
import { useSecondsUntil } from '../useSecondsUntil';

interface StatusCardProps {
  order: ShopOrderDetail;
  /** A countdown has ended with this status. */
  onTimeUp: (status: number) => void;
}

/** Where the order stands, and until when what has to happen. */
export function StatusCard({ order, onTimeUp }: StatusCardProps) {
  const { shopOrder, autoCancelTime = 0, shopOrderOperations = [] } = order;
  const finalPayment = getFinnalStatus(order);

  const isPayable = shopOrder.status === OrderStatus.unpaid && finalPayment === '';
  const isConfirmable = shopOrderOperations.some((one) => one.text === 'confirm' && isBuyers(one));
  const secondsToPay = useSecondsUntil(isPayable ? autoCancelTime : 0);
  const secondsToReceipt = useSecondsUntil(
    isConfirmable ? Number(shopOrder.extra?.shipmentAutoConfirmAt ?? 0) : 0,
  );
  const isCounting = secondsToPay > 0 || secondsToReceipt > 0;
  return (
    <DetailCard>
      <Text style={styles.status}>{getOrderStatus(order)}</Text>
      {finalPayment !== '' && <Text style={styles.due}>{finalPayment}</Text>}
      {isCounting && (
        <View style={styles.countdown}>
          <OrderCountDown
            distance={secondsToPay}
            preText="请在"
            backText="内完成支付"
            onCancel={() => onTimeUp(OrderStatus.expired)}
          />
          <OrderCountDown
            distance={secondsToReceipt}
            backText="后将自动确认收货"
            onCancel={() => onTimeUp(OrderStatus.received)}
          />
        </View>
      )}
      <View style={styles.progress}>
        <OrderProgressSteps {...orderProgressOf(order)} />
      </View>
    </DetailCard>
  );
}

const styles = createStyles({
  status: { ...font.headline, color: colors.accent },
  due: { ...font.body, marginTop: space.xs, color: colors.red },
  countdown: { marginTop: space.xs },
  progress: { marginTop: space.lg },
});
