import { ListItem } from 'app/components/kit/ListItem';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { type Fen, formatPrice } from 'app/core/format/money';
import { safePhone } from 'app/core/format/text';
import { parseJson } from 'app/core/parse';
import type { ReceiverInfo } from 'app/domain/address';
import type { CashierParams, OrderInfo } from 'app/domain/payment';
import { joinOrderIds } from 'app/domain/payment/orderIds';
import { View } from 'react-native';

interface OrderSectionProps {
  params: CashierParams;
  /** The price and address of the orders. Undefined while they load. */
  summary?: OrderInfo;
}

/** Returns the amount that the previous screen has shown, or the server's amount as a fallback. */
export const getAmountDue = ({ fee }: CashierParams, summary: OrderInfo = {}): Fen | undefined =>
  Number(fee) || summary.depositFee || summary.fee || undefined;

const getReceiver = ({ orderReceiverInfos = [] }: OrderInfo): Partial<ReceiverInfo> =>
  parseJson<Partial<ReceiverInfo>>(orderReceiverInfos[0]?.receiverInfoJson, {});

/** The amount due, the order numbers and the delivery address. */
export function OrderSection({ params, summary = {} }: OrderSectionProps) {
  const amount = getAmountDue(params, summary);
  const { receiveUserName = '', mobile = '', province, city, region, street, detail } = getReceiver(summary);
  return (
    <View style={styles.section}>
      <ListItem extra={amount !== undefined && <Text style={font.price}>¥{formatPrice(amount)}</Text>}>
        应付金额
      </ListItem>
      <ListItem
        extra={
          <Text allowFontScaling numberOfLines={0}>
            {joinOrderIds(params.orderIds)}
          </Text>
        }
      >
        订单号
      </ListItem>
      <ListItem
        disableBottomBorder
        extra={
          <View style={styles.receiver}>
            <Text>
              {receiveUserName} {safePhone(String(mobile))}
            </Text>
            <Text numberOfLines={2} style={styles.address}>
              {[province, city, region, street, detail].join('')}
            </Text>
          </View>
        }
      >
        收货信息
      </ListItem>
    </View>
  );
}

const styles = createStyles({
  section: { marginTop: space.sm },
  /** Reserves the final height while the address loads, to avoid a layout shift. */
  receiver: { flex: 1, alignItems: 'flex-end', minHeight: 56 },
  address: { ...font.note, textAlign: 'right' },
});
