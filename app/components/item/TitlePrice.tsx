import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';

interface TitlePriceProps {
  /** With or without its "¥": `¥1299.50`. A range is written in one size. */
  price: string;
  color?: string;
  /** Of the yuan. */
  size?: number;
  /** Behind the price, such as "起". */
  suffix?: string;
  /** Writes the whole price in one size. */
  noParse?: boolean;
}

const SMALLEST = 10;

/** A price to be read at a glance: the yuan large, the rest small. */
export function TitlePrice({
  price,
  color = colors.red,
  size = 24,
  suffix,
  noParse = false,
}: TitlePriceProps) {
  const text = price.replace('¥', '');
  const isRange = text.indexOf('.') !== text.lastIndexOf('.');
  const [yuan, decimals] = noParse || isRange ? [text] : text.split('.');
  const small = { fontSize: Math.max(Math.round(size / 2), SMALLEST) };
  return (
    <Text style={[styles.price, { color, fontSize: size, lineHeight: size + 4 }]}>
      <Text style={{ fontSize: Math.round(size / 1.5) }}>¥</Text>
      {yuan}
      {decimals && <Text style={small}>.{decimals}</Text>}
      {suffix && <Text style={[small, styles.suffix]}>{suffix}</Text>}
    </Text>
  );
}

const styles = createStyles({
  price: { fontWeight: '600' },
  suffix: { fontWeight: '400' },
});
