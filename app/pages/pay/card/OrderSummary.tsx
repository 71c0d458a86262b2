import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import { formatPrice } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { CashierParams } from 'app/domain/payment';
import { joinOrderIds } from 'app/domain/payment/orderIds';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

/** Params of both steps of a card payment. */
export interface CardPaymentParams extends Pick<CashierParams, 'orderIds' | 'fee' | 'stage'> {
  /** When the orders were placed. */
  createTime?: Id;
}

/** The orders that the card pays for. Pressing it shows or hides the details. */
export function OrderSummary({ params, shopName = '' }: { params: CardPaymentParams; shopName?: string }) {
  const { orderIds, fee, createTime } = params;
  const [isOpen, setOpen] = useState(false);
  return (
    <TouchableOpacity style={styles.box} onPress={() => setOpen(!isOpen)}>
      <Line name="订单金额：">
        {fee ? <Text style={font.price}>¥{formatPrice(Number(fee))}</Text> : null}
      </Line>
      <Line name="商户名称：">{shopName}</Line>
      {isOpen && <Line name="交易日期：">{createTime ? formatDate(Number(createTime)) : ''}</Line>}
      {isOpen && <Line name="订单编号：">{joinOrderIds(orderIds)}</Line>}
      <Iconfont type={isOpen ? 'ic-up' : 'ic-drop'} size={14} style={styles.icon} />
    </TouchableOpacity>
  );
}

const Line = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={styles.line}>
    <Text style={font.aside}>{name}</Text>
    <Text allowFontScaling numberOfLines={0} style={styles.value}>
      {children}
    </Text>
  </View>
);

const styles = createStyles({
  box: { gap: space.sm, padding: space.md, backgroundColor: colors.white },
  line: { flexDirection: 'row', alignItems: 'center' },
  value: { flex: 1 },
  icon: { alignSelf: 'center' },
});
