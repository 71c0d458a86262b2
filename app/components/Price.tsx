import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { theme } from 'app/components/style/theme';
import { type Fen, formatPrice, formatPriceShort } from 'app/core/format/money';
import type { StyleProp, TextStyle } from 'react-native';

interface PriceProps {
  fen: Fen | undefined;
  /** Of the yuan; the sign and the decimals are smaller. */
  size?: number;
  /** Without the decimals that say nothing. */
  short?: boolean;
  /** Behind the amount, such as "起". */
  suffix?: string;
  style?: StyleProp<TextStyle>;
}

const SMALL = 0.7;

/** What something costs, to be read at a glance. */
export function Price({ fen = 0, size = 18, short = false, suffix, style }: PriceProps) {
  const [yuan, decimals] = (short ? formatPriceShort(fen) : formatPrice(fen)).split('.');
  const small = { fontSize: Math.max(Math.round(size * SMALL), 10) };
  return (
    <Text style={[styles.price, { fontSize: size, lineHeight: Math.round(size * 1.3) }, style]}>
      <Text style={small}>¥</Text>
      {yuan}
      {decimals && <Text style={small}>{`.${decimals}`}</Text>}
      {suffix && <Text style={[small, styles.suffix]}>{suffix}</Text>}
    </Text>
  );
}

const styles = createStyles({
  price: { fontWeight: '600', color: theme.item_price_text },
  suffix: { fontWeight: '400' },
});
