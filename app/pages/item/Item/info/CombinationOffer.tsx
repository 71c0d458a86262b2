import { Image } from 'app/components/kit/Image';
import { ListItem } from 'app/components/kit/ListItem';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatPrice, formatRangePrice } from 'app/core/format/money';
import { replaceText } from 'app/core/format/text';
import { PromotionType } from 'app/domain/promotion/promotionTypes';
import { ScrollView, View } from 'react-native';
import { useItem } from '../ItemContext';
import { useItemActions } from '../useItemActions';

const IMAGE_SIZE = 84;

/** Advertises a bundle: items that are cheaper when bought together with this one. */
export function CombinationOffer() {
  const { jumpGroupBuy } = useItemActions();
  const { mixedItemsWithSkus } = useItem((entry) => entry.matchItemData);
  const isOffered = useItem(({ promotions }) =>
    promotions.shopPromotions.some(({ type }) => type === PromotionType.combination),
  );
  // Render the section while its items load, to avoid a layout shift.
  if (!isOffered || mixedItemsWithSkus?.length === 0) return null;
  return (
    <View style={styles.block}>
      <ListItem arrow disableBottomBorder onClick={jumpGroupBuy}>
        随心配
      </ListItem>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.cards}
      >
        {mixedItemsWithSkus?.map(({ item, maxDiscount = 0 }) => (
          <TouchableOpacity key={item.id} style={styles.card} onPress={jumpGroupBuy}>
            <Image source={{ uri: item.listMainImage }} style={styles.image} />
            <Text numberOfLines={2} style={styles.name}>
              {replaceText(item.name)}
            </Text>
            <Text style={styles.price}>
              {item.lowPrice === item.highPrice
                ? `¥${formatPrice(item.lowPrice)}`
                : formatRangePrice(item.lowPrice, item.highPrice)}
            </Text>
            <Text style={font.note}>{`最多可省¥${formatPrice(maxDiscount)}`}</Text>
          </TouchableOpacity>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = createStyles({
  block: { backgroundColor: colors.white },
  list: { height: 176 },
  cards: { paddingHorizontal: space.md, gap: space.md },
  card: { width: 132 },
  image: { alignSelf: 'center', width: IMAGE_SIZE, height: IMAGE_SIZE },
  name: { ...font.small, height: 36 },
  price: { ...font.small, color: colors.red },
});
