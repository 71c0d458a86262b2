import { TitlePrice } from 'app/components/item/TitlePrice';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { type Fen, formatPrice } from 'app/core/format/money';
import { isForPoints } from 'app/domain/item';

/** The price of an item, as the operators have typed it: in yuan, or in points divided by 100. */
export interface OperatorPrice {
  price?: number;
  /** The item's type in the catalog. Some types are sold for points. */
  type?: number | string;
}

/** Returns fen, or points if the item is sold for them. Rounds, because 19.9 * 100 isn't exactly 1990. */
const toFen = (yuan = 0): Fen => Math.round(yuan * 100);

interface GoodsPriceProps {
  goods: OperatorPrice;
  size: number;
  suffix?: string;
}

/** Shows an item's price in yuan or points. */
export function GoodsPrice({ goods, size, suffix = '' }: GoodsPriceProps) {
  const amount = toFen(goods.price);
  if (!isForPoints(goods)) return <TitlePrice price={formatPrice(amount)} size={size} suffix={suffix} />;
  return (
    <Text style={[styles.points, { fontSize: size, lineHeight: size + 4 }]}>
      {amount}
      <Text style={styles.unit}>{`积分${suffix}`}</Text>
    </Text>
  );
}

const styles = createStyles({
  points: { fontWeight: '600', color: colors.red },
  unit: { fontSize: 12, fontWeight: '400' },
});
