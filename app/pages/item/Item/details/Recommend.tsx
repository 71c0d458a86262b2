import { formatCardPrice } from 'app/components/item/card/formatCardPrice';
import { GridCard } from 'app/components/item/card/GridCard';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { getTileWidth } from 'app/components/style/tiles';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { Navigation } from 'app/core/navigation/navigation';
import type { CatalogItem } from 'app/domain/item';
import { useWindowDimensions, View } from 'react-native';

interface RecommendProps {
  recommendations: CatalogItem[];
  /** Called when an item is pressed. By default, opens the item. */
  onPress?: (item: CatalogItem, navigation: Navigation, imageSize: number) => unknown;
  showTitle?: boolean;
}

const GAP = 7;

/** Recommended items in two columns. */
export function Recommend({ recommendations, onPress = openItem, showTitle = true }: RecommendProps) {
  const navigation = useNavigation();
  const { width } = useWindowDimensions();
  const side = getTileWidth(width - 2 * GAP, 2, GAP);
  if (recommendations.length === 0) return null;
  return (
    <View style={styles.block}>
      {showTitle && <Text style={styles.title}>推荐</Text>}
      <View style={styles.cards}>
        {recommendations.map((item) => (
          <GridCard
            key={item.id}
            width={side}
            image={
              <Image
                source={{ uri: item.listMainImage ?? item.mainImage }}
                style={{ width: side, height: side }}
              />
            }
            name={item.name}
            note={<Text style={font.note}>{item.specification}</Text>}
            price={formatCardPrice(item)}
            onPress={() => onPress(item, navigation, side)}
          />
        ))}
      </View>
    </View>
  );
}

/** Passes on the image in the size that has already been downloaded, so that the item screen shows it immediately. */
const openItem = (item: CatalogItem, navigation: Navigation, imageSize: number) => {
  const customProps = { width: imageSize, height: imageSize };
  const wapImages = [{ url: item.mainImage, isDefault: true, customProps }];
  return navigation.navigate('Item', {
    itemId: item.id,
    callback: () => ({ item: { item, itemDetail: { wapImages } } }),
  });
};

const styles = createStyles({
  block: { padding: GAP, paddingTop: 0 },
  title: { ...font.title, paddingVertical: space.md, textAlign: 'center' },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
});
