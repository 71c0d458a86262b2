import { TitlePrice } from 'app/components/item/TitlePrice';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { type Fen, formatPrice } from 'app/core/format/money';
import { isForPoints } from 'app/domain/item';

/** An item's price as an operator typed it, in yuan. */
export interface OperatorPrice {
  price?: number;
  /** That of the catalogue. */
  type?: number | string;
}

/** Whole fen, or whole points: 19.9 times a hundred isn't 1990 in every arithmetic. */
const toFen = (yuan = 0): Fen => Math.round(yuan * 100);

interface GoodsPriceProps {
  goods: OperatorPrice;
  size: number;
  suffix?: string;
}

/** The price in yuan or points. */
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
