import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { space, theme } from 'app/components/style/theme';
import { formatPrice, formatRangePrice } from 'app/core/format/money';
import { replaceText } from 'app/core/format/text';
import { PromotionType } from 'app/records/promotion/promotionTypes';
import { ScrollView, View } from 'react-native';
import { InfoRow } from './InfoRow';
import { useItem } from './ItemContext';
import { useItemActions } from './useItemActions';

const PICTURE = 84;

/** Goods that are cheaper together with the item. */
export function Combination() {
  const { jumpGroupBuy } = useItemActions();
  const { mixedItemsWithSkus } = useItem((entry) => entry.matchItemData);
  const isOffered = useItem(({ promotions }) =>
    promotions.shopPromotions.some(({ type }) => type === PromotionType.combination),
  );
  // The offer keeps its place while its goods are on their way.
  if (!isOffered || mixedItemsWithSkus?.length === 0) return null;
  return (
    <View style={styles.block}>
      <InfoRow label="随心配" onPress={jumpGroupBuy}>
        {null}
      </InfoRow>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.cards}
      >
        {mixedItemsWithSkus?.map(({ item, maxDiscount = 0 }) => (
          <TouchableOpacity key={item.id} style={styles.card} onPress={jumpGroupBuy}>
            <Image source={{ uri: item.listMainImage }} style={styles.picture} />
            <Text numberOfLines={2} style={styles.name}>
              {replaceText(item.name)}
            </Text>
            <Text style={styles.price}>
              {item.lowPrice === item.highPrice
                ? `¥${formatPrice(item.lowPrice)}`
                : formatRangePrice(item.lowPrice, item.highPrice)}
            </Text>
            <Text style={styles.saving}>{`最多可省¥${formatPrice(maxDiscount)}`}</Text>
          </TouchableOpacity>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = createStyles({
  block: { backgroundColor: theme.white },
  list: { height: 176 },
  cards: { paddingHorizontal: space.md, gap: space.md },
  card: { width: 132 },
  picture: { alignSelf: 'center', width: PICTURE, height: PICTURE },
  name: { height: 36, fontSize: 12 },
  price: { fontSize: 12, fontWeight: '400', color: theme.red },
  saving: { fontSize: 11, color: theme.color_text_secondary },
});
