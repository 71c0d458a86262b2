import { TitlePrice } from 'app/components/item/TitlePrice';
import { Image } from 'app/components/kit/Image';
import { OptionalTouchable } from 'app/components/kit/OptionalTouchable';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { replaceText } from 'app/core/format/text';
import type { SkuOrder } from 'app/domain/order';
import {
  type CompanionType,
  formatAttributes,
  formatUnitPrice,
  getCompanionType,
} from 'app/domain/order/lines';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

export interface OrderItemProps {
  line: Pick<SkuOrder, 'itemName' | 'skuImage' | 'quantity'> & Partial<SkuOrder>;
  /** Replaces the unit price of `line`, such as "¥0". */
  price?: string;
  /** Replaces the attributes of `line`. */
  attributes?: string;
  /** Replaces the quantity of `line`. */
  quantity?: number;
  /** Shows the line as a gift or a warranty. By default this is derived from `line`. */
  companion?: CompanionType;
  /** Shown below the attributes: `DeliveryTag`, `OriginTag` or `CommissionState`. */
  tags?: ReactNode;
  onPress?: () => unknown;
  /** The line's buttons, shown below it. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** An order line, for every list of orders. Gifts and warranties are smaller. */
export function OrderItem({
  line,
  companion = getCompanionType(line),
  price = companion === 'gift' ? '¥0.00' : formatUnitPrice(line),
  attributes = formatAttributes(line),
  quantity = line.quantity,
  tags,
  onPress,
  children,
  style,
}: OrderItemProps) {
  return (
    <View style={style}>
      <OptionalTouchable style={styles.line} onPress={onPress}>
        {companion && (
          <View style={styles.companion}>
            <Text style={styles.companionText}>{companion === 'gift' ? '赠品' : '延保'}</Text>
          </View>
        )}
        <Image
          source={{ uri: line.skuImage }}
          recyclingKey={line.skuImage}
          style={companion ? [styles.image, styles.small] : styles.image}
        />
        <View style={styles.texts}>
          <Text allowFontScaling={false} numberOfLines={companion ? 1 : 2} style={styles.name}>
            {replaceText(line.itemName)}
          </Text>
          {!!attributes && <Text style={font.note}>{attributes}</Text>}
          {!companion && tags && <View style={styles.tags}>{tags}</View>}
          <View style={styles.bottom}>
            <TitlePrice price={price} size={16} />
            <Text style={font.note}>x{quantity}</Text>
          </View>
        </View>
      </OptionalTouchable>
      {children}
    </View>
  );
}

const IMAGE_SIZE = 80;
const SMALL_IMAGE_SIZE = 48;

const styles = createStyles({
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: space.md, paddingVertical: space.md },
  companion: {
    marginTop: space.lg,
    paddingHorizontal: space.xs,
    borderWidth: 1,
    borderColor: colors.red,
    borderRadius: theme.radius_xs,
  },
  companionText: { ...font.tag },
  image: {
    width: IMAGE_SIZE,
    height: IMAGE_SIZE,
    borderRadius: theme.radius_sm,
    backgroundColor: colors.background,
  },
  small: { width: SMALL_IMAGE_SIZE, height: SMALL_IMAGE_SIZE },
  texts: { flex: 1, gap: space.xs },
  name: { ...font.body, lineHeight: 20 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.xs },
  bottom: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.sm },
});
