import { formatPrice } from 'app/core/format/money';
import type { ValueAddRelation } from 'app/domain/cart';
import { getAttrsText } from 'app/domain/cart/cartLines';
import type { GiftSku } from 'app/domain/gift';
import { View } from 'react-native';
import { Image } from '../kit/Image';
import { OptionalTouchable } from '../kit/OptionalTouchable';
import { Text } from '../kit/Text';
import { TouchableOpacity } from '../kit/TouchableOpacity';
import { createStyles } from '../style/createStyles';
import { font } from '../style/font';
import { colors, space, theme } from '../style/theme';

interface RelationCardProps {
  name?: string;
  desc?: string;
  imgUrl?: string;
  badge?: string;
  count?: number;
  /** In fen. */
  price?: number;
  onPress?: () => unknown;
  hidePrice?: boolean;
  hideMore?: boolean;
  /** Replaces the count on the right. The count is then shown after the price. */
  showText?: string;
  rightExecutionFunction?: () => unknown;
}

/** A gift or a service that belongs to a cart line. */
export function RelationCard({
  name,
  desc,
  imgUrl,
  badge,
  count,
  price = 0,
  onPress,
  hidePrice = false,
  hideMore = false,
  showText,
  rightExecutionFunction,
}: RelationCardProps) {
  const more = <Text style={font.note}>{showText ?? (count === undefined ? '' : `x${count}`)}</Text>;
  return (
    <OptionalTouchable style={styles.card} onPress={onPress}>
      <View style={styles.badge}>
        <Text style={styles.badgeText}>{badge}</Text>
      </View>
      <Image source={{ uri: imgUrl }} style={styles.image} />
      <View style={styles.info}>
        <Text style={styles.name}>{name}</Text>
        {!!desc && <Text style={font.note}>{desc}</Text>}
        {!hidePrice && (
          <Text style={styles.price}>
            ¥{formatPrice(price)}
            {showText !== undefined && count !== undefined && <Text style={font.note}> x{count}</Text>}
          </Text>
        )}
      </View>
      {!hideMore &&
        (rightExecutionFunction ? (
          <TouchableOpacity hitSlop={space.md} onPress={rightExecutionFunction}>
            {more}
          </TouchableOpacity>
        ) : (
          more
        ))}
    </OptionalTouchable>
  );
}

interface ValueAddedServiceCardProps
  extends Pick<RelationCardProps, 'count' | 'showText' | 'rightExecutionFunction'> {
  service: ValueAddRelation;
}

/** An extended warranty for a cart line. */
export const ValueAddedServiceCard = ({ service, ...right }: ValueAddedServiceCardProps) => (
  <RelationCard
    badge="延保"
    name={`延保${service.valueAddSkuName}`}
    desc={service.valueAddTopCategoryName}
    imgUrl={service.valueAddMainImage}
    price={service.valueAddSkuPrice}
    {...right}
  />
);

/** The gift that comes with a cart line. */
export const FreeGiftCard = ({ gift, onPress }: { gift?: GiftSku; onPress: () => unknown }) => (
  <RelationCard
    badge="赠品"
    name={gift?.name}
    desc={getAttrsText(gift?.attrs)}
    imgUrl={gift?.mainImage}
    count={gift?.receiveLimit}
    onPress={onPress}
  />
);

export const RELATION_CARD_HEIGHT = 80;

const styles = createStyles({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    height: RELATION_CARD_HEIGHT,
    paddingHorizontal: space.sm,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.background,
  },
  badge: {
    paddingHorizontal: space.xs,
    borderWidth: 1,
    borderColor: colors.red,
    borderRadius: theme.radius_xs,
  },
  badgeText: { ...font.small, color: colors.red },
  image: { width: 56, height: 56, borderRadius: theme.radius_sm },
  info: { flex: 1 },
  name: { fontSize: 13, fontWeight: '400' },
  price: { fontSize: 13, fontWeight: '400', color: colors.red },
});
