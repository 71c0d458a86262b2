import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';

interface TitlePriceProps {
  /** With or without "¥", such as `¥1299.50` or `¥1299.00-1599.00`. */
  price: string;
  color?: string;
  /** Font size of the whole yuan. The decimals are half as large. */
  size?: number;
  /** Shown after the price, such as "起". */
  suffix?: string;
  /** Shows the decimals as large as the yuan. */
  noParse?: boolean;
}

const SMALLEST = 10;

/** A price with small decimals. If there isn't enough space it wraps, because a truncated price would be misleading. */
export function TitlePrice({
  price,
  color = colors.red,
  size = 24,
  suffix,
  noParse = false,
}: TitlePriceProps) {
  const text = price.replace('¥', '');
  const parts = noParse ? [text] : text.split(/(\.\d+)/);
  const small = { fontSize: Math.max(Math.round(size / 2), SMALLEST) };
  return (
    <Text numberOfLines={0} style={[styles.price, { color, fontSize: size, lineHeight: size + 4 }]}>
      <Text style={{ fontSize: Math.round(size / 1.5) }}>¥</Text>
      {parts.map((part, index) =>
        part.startsWith('.') ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: a text has no state that could end up in another one
          <Text key={index} style={small}>
            {part}
          </Text>
        ) : (
          part
        ),
      )}
      {suffix && <Text style={[small, styles.suffix]}>{suffix}</Text>}
    </Text>
  );
}

const styles = createStyles({
  price: { fontWeight: '600', flexShrink: 0, maxWidth: '100%' },
  suffix: { fontWeight: '400' },
});
