import { Text } from 'app/components/kit/Text';
import { OrderItem } from 'app/components/order/OrderItem';
import { ContractTag, DeliveryTag, OriginTag } from 'app/components/order/orderTags';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { amountFormat, type Fen } from 'app/core/format/money';
import type { SkuOrder } from 'app/domain/order';
import type { Settlement } from 'app/domain/sellerOrder/settlements';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface SellerLineItemProps {
  line: SkuOrder;
  /** The total for all pieces. */
  fee: Fen;
  /** Code for the user who referred the buyer; `OriginTag` shows its meaning. */
  origin?: number;
  settlements: Settlement[];
  /** Buttons below the line. */
  children?: ReactNode;
}

/** An order line in the shop's lists, with what the shop earns on it. */
export const SellerLineItem = ({ line, fee, origin, settlements, children }: SellerLineItemProps) => (
  <OrderItem
    line={line}
    price={`¥${amountFormat(fee / line.quantity)}`}
    tags={
      <>
        <DeliveryTag line={{ extra: { isInstall: 'false', ...line.extra } }} />
        <ContractTag line={line} />
        <OriginTag origin={origin} />
      </>
    }
    style={styles.line}
  >
    {settlements.map((settlement) => (
      <SettlementRow key={settlement.label} {...settlement} />
    ))}
    {children}
  </OrderItem>
);

const SettlementRow = ({ label, fee, statusLabel, status }: Settlement) => (
  <View style={styles.settlement}>
    <Text allowFontScaling numberOfLines={2} style={styles.amount}>
      {label} <Text style={styles.fee}>¥{amountFormat(fee)}</Text>
    </Text>
    {status !== undefined && (
      <Text style={font.note}>
        {statusLabel} {status}
      </Text>
    )}
  </View>
);

const styles = createStyles({
  line: { borderTopWidth: 1, borderTopColor: colors.line },
  settlement: { flexDirection: 'row', gap: space.sm, paddingBottom: space.sm },
  amount: { ...font.note, flex: 1 },
  fee: { color: colors.red },
});
