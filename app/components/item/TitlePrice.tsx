import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { theme } from 'app/components/style/theme';

interface TitlePriceProps {
  /** With or without its "¥": `¥1299.50`. A range is written in one size. */
  price: string;
  color?: string;
  /** Writes the whole price in one size. */
  noParse?: boolean;
}

/** The one price that a part of a screen is about: the yuan large, the rest small. */
export function TitlePrice({ price, color = theme.red, noParse = false }: TitlePriceProps) {
  const text = price.replace('¥', '');
  const isRange = text.indexOf('.') !== text.lastIndexOf('.');
  const [yuan, decimals] = noParse || isRange ? [text] : text.split('.');
  return (
    <Text style={[styles.price, { color }]}>
      <Text style={styles.currency}>¥</Text>
      {yuan}
      {decimals && <Text style={styles.decimals}>.{decimals}</Text>}
    </Text>
  );
}

const styles = createStyles({
  price: { fontSize: 24, lineHeight: 28, fontWeight: '500' },
  currency: { fontSize: 16 },
  decimals: { fontSize: 12 },
});
