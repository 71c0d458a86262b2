import { Image } from 'app/components/kit/Image';
import { ListItem } from 'app/components/kit/ListItem';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { useAppState } from 'app/core/store/hooks';
import { images } from 'app/images';
import type { CashierParams, OrderInfo, PaymentRedirectParams } from 'app/records/payment';
import { View } from 'react-native';
import { channelsFor } from './channels';
import { Deadline } from './Deadline';
import { GatewayDialog } from './GatewayDialog';
import { PaidInApp } from './PaidInApp';
import { usePayment } from './usePayment';
import { useResultAfterRedirect } from './useResultAfterRedirect';
import { useWechatCode } from './useWechatCode';

interface PaymentProps {
  params: CashierParams & PaymentRedirectParams;
  /** The mall has the money already. */
  isPaid?: boolean;
  /** The mall would take the money. */
  isPayable: boolean;
  /** Nothing is paid before it is there: a tap asks for it again. */
  summary?: OrderInfo;
  askAgain: () => unknown;
}

/** The ways to pay. A tap on one pays. */
export function Payment({ params, isPaid, isPayable, summary, askAgain }: PaymentProps) {
  const mockSetting = useAppState(({ system }) => system['pay.mockpay.enable'].value);
  const channels = channelsFor(params.orderType, mockSetting);
  const pay = usePayment(params);
  useResultAfterRedirect({ ...params, isPaid });
  useWechatCode(params.code, summary !== undefined, pay);
  if (!isPayable) return null;
  return (
    <View style={styles.section}>
      <ListItem extra={<Deadline payUntil={summary?.payUntil} />}>
        <Text style={font.heading}>选择支付方式</Text>
      </ListItem>
      {channels.map(({ code, name, logo }, place) => (
        <ListItem
          key={code}
          arrow
          disableBottomBorder={place === channels.length - 1}
          onClick={() => (summary ? pay(code) : askAgain())}
        >
          <View style={styles.channel}>
            <Image source={images[logo]} style={styles.logo} />
            <Text style={font.body}>{name}</Text>
          </View>
        </ListItem>
      ))}
      {channels.length === 0 && <PaidInApp />}
      <GatewayDialog />
    </View>
  );
}

const styles = createStyles({
  section: { marginTop: space.sm },
  channel: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  logo: { width: 24, height: 24 },
});
