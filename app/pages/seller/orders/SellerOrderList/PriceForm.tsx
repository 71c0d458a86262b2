import { ControlledTextInput } from 'app/components/kit/ControlledTextInput';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { amountFormat, type Fen } from 'app/core/format/money';
import type { OrderAllocation } from 'app/domain/order';
import { getPriceRange, limitTypedPrice, parseNewPrice } from 'app/domain/sellerOrder/newPrice';
import { useState } from 'react';
import { View } from 'react-native';
import { OrderInfoRow } from '../../../order/DetailCard';

interface PriceFormProps {
  allocation: OrderAllocation;
  /** Shops that the brand owns may set any price. */
  hasNoLimit: boolean;
  onChange: (fee: Fen | '') => void;
}

/** Shows how the price of an order line is calculated, with a field for a new price. */
export function PriceForm({ allocation, hasNoLimit, onChange }: PriceFormProps) {
  const { originFee, skuGoodsDiscount, skuOrderDiscount, skuPlatformDiscount } = allocation;
  const { skuIntegralDiscount, skuDiffFee, paidFee } = allocation;
  const [text, setText] = useState(() => amountFormat(paidFee));
  const { min, max: maxPrice } = getPriceRange(allocation);
  const change = (typed: string) => {
    const next = limitTypedPrice(text, typed, hasNoLimit ? undefined : maxPrice);
    setText(next);
    onChange(parseNewPrice(next));
  };
  return (
    <View style={styles.form}>
      <OrderInfoRow title="商品原价">¥{amountFormat(originFee)}</OrderInfoRow>
      <OrderInfoRow title="商品优惠">¥{amountFormat(skuGoodsDiscount)}</OrderInfoRow>
      <OrderInfoRow title="订单优惠">¥{amountFormat(skuOrderDiscount)}</OrderInfoRow>
      <OrderInfoRow title="平台优惠">¥{amountFormat(skuPlatformDiscount)}</OrderInfoRow>
      <OrderInfoRow title="积分抵扣">¥{amountFormat(skuIntegralDiscount)}</OrderInfoRow>
      <OrderInfoRow title="扣减金额">
        <Text style={styles.change}>
          ¥{amountFormat(Number(parseNewPrice(text)) - (paidFee - skuDiffFee))}
        </Text>
      </OrderInfoRow>
      <View style={styles.row}>
        <Text style={font.aside}>
          <Text style={{ color: colors.red }}>*</Text>成交价
        </Text>
        <View style={styles.field}>
          <Text style={[font.body, text === '' && styles.empty]}>¥</Text>
          <ControlledTextInput
            value={text}
            onChange={change}
            keyboardType="decimal-pad"
            accessibilityLabel="成交价"
            style={styles.input}
          />
        </View>
        <Text style={font.body}>元</Text>
      </View>
      {!hasNoLimit && (
        <OrderInfoRow title="参考价格">
          {amountFormat(min)} - {amountFormat(maxPrice)}
        </OrderInfoRow>
      )}
    </View>
  );
}

const styles = createStyles({
  form: { alignSelf: 'stretch', gap: space.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm, minHeight: 28 },
  change: { ...font.body, color: colors.red },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 36,
    marginLeft: space.lg,
    paddingHorizontal: space.sm,
    borderWidth: 1,
    borderColor: colors.outline,
    borderRadius: theme.radius_sm,
  },
  empty: { color: colors.inkOff },
  input: { flex: 1 },
});
