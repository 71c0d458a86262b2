import { Image } from 'app/components/kit/Image';
import { ListItem } from 'app/components/kit/ListItem';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { useAppState } from 'app/core/store/hooks';
import type { CashierParams, OrderInfo, PaymentRedirectParams } from 'app/domain/payment';
import { images } from 'app/images';
import { View } from 'react-native';
import { getPaymentChannels } from './channels';
import { GatewayDialog } from './GatewayDialog';
import { PayInAppNotice } from './PayInAppNotice';
import { PaymentCountdown } from './PaymentCountdown';
import { usePayment } from './usePayment';
import { useResultAfterRedirect } from './useResultAfterRedirect';
import { useWechatCode } from './useWechatCode';

interface PaymentProps {
  params: CashierParams & PaymentRedirectParams;
  /** Whether the orders have already been paid. */
  isPaid?: boolean;
  /** Whether the server still accepts a payment for the orders. */
  isPayable: boolean;
  /**
   * The price and deadline of the orders. Undefined while they load or after an error. Pressing a payment method then
   * loads them again instead of paying.
   */
  summary?: OrderInfo;
  reloadSummary: () => unknown;
}

/** Lists the payment methods. Pressing one starts the payment. */
export function Payment({ params, isPaid, isPayable, summary, reloadSummary }: PaymentProps) {
  const mockSetting = useAppState(({ system }) => system['pay.mockpay.enable'].value);
  const channels = getPaymentChannels(params.orderType, mockSetting);
  const pay = usePayment(params);
  useResultAfterRedirect({ ...params, isPaid });
  useWechatCode(params.code, summary !== undefined, pay);
  if (!isPayable) return null;
  return (
    <View style={styles.section}>
      <ListItem extra={<PaymentCountdown payUntil={summary?.payUntil} />}>
        <Text style={font.heading}>选择支付方式</Text>
      </ListItem>
      {channels.map(({ code, name, logo }, index) => (
        <ListItem
          key={code}
          arrow
          disableBottomBorder={index === channels.length - 1}
          onClick={() => (summary ? pay(code) : reloadSummary())}
        >
          <View style={styles.channel}>
            <Image source={images[logo]} style={styles.logo} />
            <Text style={font.body}>{name}</Text>
          </View>
        </ListItem>
      ))}
      {channels.length === 0 && <PayInAppNotice />}
      <GatewayDialog />
    </View>
  );
}

const styles = createStyles({
  section: { marginTop: space.sm },
  channel: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  logo: { width: 24, height: 24 },
});
