import { getPrice } from 'app/components/item/getPrice';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { space, theme } from 'app/components/style/theme';
import { replaceText } from 'app/core/format/text';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { Navigation } from 'app/core/navigation/navigation';
import type { CatalogItem } from 'app/services/catalogRecords';
import { useWindowDimensions, View } from 'react-native';

interface RecommendProps {
  recommendations: CatalogItem[];
  /** What a tap does; by default it opens the item. */
  onPress?: (item: CatalogItem, navigation: Navigation, pictureSize: number) => unknown;
  showTitle?: boolean;
}

const GAP = 7;

/** Other goods that may please, two in a row. */
export function Recommend({ recommendations, onPress = openItem, showTitle = true }: RecommendProps) {
  const navigation = useNavigation();
  const { width } = useWindowDimensions();
  const side = (width - 3 * GAP) / 2;
  if (recommendations.length === 0) return null;
  return (
    <View style={styles.block}>
      {showTitle && <Text style={styles.title}>推荐</Text>}
      <View style={styles.cards}>
        {recommendations.map((item) => (
          <TouchableOpacity
            key={item.id}
            style={[styles.card, { width: side }]}
            onPress={() => onPress(item, navigation, side)}
          >
            <Image
              source={{ uri: item.listMainImage ?? item.mainImage }}
              style={{ width: side, height: side }}
            />
            <View style={styles.about}>
              <Text numberOfLines={2} style={styles.name}>
                {replaceText(item.name)}
              </Text>
              <Text style={styles.specification}>{item.specification}</Text>
              <Text style={styles.price}>{getPrice(item)}</Text>
            </View>
          </TouchableOpacity>
        ))}
      </View>
    </View>
  );
}

/** The picture is handed on in the size that is on the device already. */
const openItem = (item: CatalogItem, navigation: Navigation, pictureSize: number) => {
  const customProps = { width: pictureSize, height: pictureSize };
  const wapImages = [{ url: item.mainImage, isDefault: true, customProps }];
  return navigation.navigate('Item', {
    itemId: item.id,
    callback: () => ({ item: { item, itemDetail: { wapImages } } }),
  });
};

const styles = createStyles({
  block: { padding: GAP, paddingTop: 0 },
  title: { paddingVertical: space.md, fontSize: 15, fontWeight: '500', textAlign: 'center' },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  card: { borderRadius: theme.radius_lg, overflow: 'hidden', backgroundColor: theme.white },
  about: { padding: space.sm, gap: space.xs },
  name: { height: 40, fontWeight: '400' },
  specification: { fontSize: 12, color: theme.color_text_secondary },
  price: { fontSize: 16, fontWeight: '500', color: theme.red },
});
