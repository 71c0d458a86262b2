import { TitlePrice } from 'app/components/item/TitlePrice';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import type { ItemCard } from 'app/domain/item';
import { View, type ViewStyle } from 'react-native';
import { getCardLabels } from './cardLabels';
import { splitItemName } from './splitItemName';

/** The name of an item. Always two lines high, so that the cards in a row are aligned. */
export function CardName({ name, isCentered = false }: { name: string; isCentered?: boolean }) {
  const { headline, title } = splitItemName(name);
  return (
    <View style={styles.name}>
      {headline && (
        <Text allowFontScaling={false} style={[styles.nameLine, isCentered && styles.centered]}>
          {headline}
        </Text>
      )}
      <Text allowFontScaling={false} numberOfLines={headline ? 1 : 2} style={styles.nameLine}>
        {title}
      </Text>
    </View>
  );
}

export const CardPrice = ({ children }: { children: string }) => <TitlePrice price={children} size={16} />;

export const SoldCount = ({ count = 0 }: { count?: number }) => (
  <Text style={styles.sold}>已售{count}件</Text>
);

/** Promotion labels on a single line. Labels that don't fit are hidden. */
export const CardLabels = ({ card, style }: { card: ItemCard; style?: ViewStyle }) => (
  <View style={[styles.labels, style]}>
    {getCardLabels(card).map((label) => (
      <View key={label} style={styles.label}>
        <Text style={font.tag}>{label}</Text>
      </View>
    ))}
  </View>
);

const LABEL_HEIGHT = 18;

const styles = createStyles({
  name: { height: 44 },
  nameLine: { lineHeight: 22, color: colors.ink, fontWeight: '400' },
  centered: { textAlign: 'center' },
  sold: { ...font.note, flexShrink: 0 },
  labels: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: space.xs,
    height: LABEL_HEIGHT,
    overflow: 'hidden',
  },
  label: {
    height: LABEL_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: space.xs,
    borderWidth: 1,
    borderRadius: theme.radius_xs,
    borderColor: colors.red,
  },
});
