import { Text } from 'app/components/kit/Text';
import { Price } from 'app/components/Price';
import { createStyles } from 'app/components/style/createStyles';
import { theme } from 'app/components/style/theme';
import type { Fen } from 'app/core/format/money';
import type { StyleProp, TextStyle } from 'react-native';

/** An item's price as an operator typed it, in yuan. */
export interface TypedPrice {
  price?: number;
  /** Of the catalogue: 5 and 7 are paid with points. */
  type?: number | string;
}

/** Whole fen, or whole points: 19.9 times a hundred isn't 1990 in every arithmetic. */
export const hundredfold = (yuan = 0): Fen => Math.round(yuan * 100);

export const isForPoints = ({ type }: TypedPrice) => [5, 7].includes(Number(type));

interface GoodsPriceProps {
  goods: TypedPrice;
  size: number;
  suffix?: string;
  style?: StyleProp<TextStyle>;
}

/** The price in yuan or points. */
export function GoodsPrice({ goods, size, suffix = '', style }: GoodsPriceProps) {
  const amount = hundredfold(goods.price);
  if (!isForPoints(goods)) return <Price fen={amount} size={size} suffix={suffix} style={style} />;
  return (
    <Text style={[styles.points, { fontSize: size, lineHeight: Math.round(size * 1.3) }, style]}>
      {amount}
      <Text style={styles.unit}>{`积分${suffix}`}</Text>
    </Text>
  );
}

const styles = createStyles({
  points: { fontWeight: '600', color: theme.item_price_text },
  unit: { fontSize: 12, fontWeight: '400' },
});
