import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import type { ItemCard } from 'app/domain/item';
import { View } from 'react-native';
import { getCardBanner } from './cardLabels';

interface CardImageProps {
  card: ItemCard;
  size: number;
  bannerFontSize: number;
}

/** The item's image with its corner tag and promotion banner. */
export function CardImage({ card, size, bannerFontSize }: CardImageProps) {
  const banner = getCardBanner(card);
  return (
    <View>
      <Image
        source={{ uri: card.mainImage }}
        recyclingKey={`${card.id}`}
        style={{ width: size, height: size }}
      />
      {card.tag && <CornerTag {...card.tag} />}
      {banner && (
        <View style={styles.banner}>
          <Text style={[styles.bannerText, { fontSize: bannerFontSize }]}>{banner}</Text>
        </View>
      )}
    </View>
  );
}

/** The server sometimes omits the "#" of a color. */
const toColor = (color: string | undefined, defaultColor: string) =>
  !color || /^(#|rgb)/.test(color) ? color || defaultColor : `#${color}`;

const CornerTag = ({ name, bgColor, fontColor }: NonNullable<ItemCard['tag']>) => (
  <View style={[styles.tag, { backgroundColor: toColor(bgColor, colors.orange) }]}>
    <Text style={[font.small, { color: toColor(fontColor, colors.white) }]}>{name}</Text>
  </View>
);

const styles = createStyles({
  tag: {
    position: 'absolute',
    top: 0,
    left: 0,
    maxWidth: 90,
    minHeight: 18,
    justifyContent: 'center',
    paddingHorizontal: space.xs,
    borderRadius: theme.radius_xs,
  },
  banner: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.xs,
    backgroundColor: `${colors.red}CC`,
  },
  bannerText: { fontWeight: '400', color: colors.white },
});
