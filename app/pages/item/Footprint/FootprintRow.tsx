import { CardPrice } from 'app/components/item/card/CardText';
import { toItemParams } from 'app/components/item/card/toItemParams';
import { Image } from 'app/components/kit/Image';
import { SwipeAction } from 'app/components/kit/SwipeAction';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors, space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { parseJson } from 'app/core/parse';
import type { BrowsingRecord } from 'app/domain/footprint';
import { type CatalogItem, isForPoints, type Sku } from 'app/domain/item';
import { getPrice } from 'app/domain/item/price';
import { View } from 'react-native';
import type { Footprint } from './useFootprints';

const IMAGE_SIZE = 96;
const unavailableTexts: Record<number, string> = { [-1]: '已下架', [-2]: '已冻结', [-3]: '已删除' };

interface FootprintRowProps {
  row: Footprint;
  onDelete: (row: Footprint) => unknown;
}

export function FootprintRow({ row, onDelete }: FootprintRowProps) {
  const { navigate } = useNavigation();
  const { item, skus } = row.viewedItem;
  return (
    <View>
      {row.title && <Text style={styles.day}>{row.title}</Text>}
      <SwipeAction
        right={[
          { text: '取消', backgroundColor: colors.inkFaint, onPress: () => {} },
          { text: '删除', onPress: () => onDelete(row) },
        ]}
      >
        <TouchableOpacity style={styles.row} onPress={() => navigate('Item', toItemParams(item, IMAGE_SIZE))}>
          <View>
            <Image source={{ uri: item.listMainImage || item.mainImage }} style={styles.image} />
            {unavailableTexts[item.status] && (
              <View style={styles.unavailable}>
                <Text style={styles.unavailableText}>{unavailableTexts[item.status]}</Text>
              </View>
            )}
          </View>
          <View style={styles.texts}>
            <Text style={font.body}>{item.name}</Text>
            <Text style={font.note}>{formatAttributes(skus)}</Text>
            <Price item={item} />
          </View>
        </TouchableOpacity>
      </SwipeAction>
    </View>
  );
}

const formatAttributes = (skus: BrowsingRecord['viewedItem']['skus']) =>
  parseJson<Sku[]>(skus, [])
    .flatMap(({ attrs = [] }) => attrs.map(({ attrVal }) => attrVal))
    .join(' / ');

function Price({ item: { type, lowPrice, highPrice } }: { item: CatalogItem }) {
  if (!isForPoints({ type })) return <CardPrice>{getPrice({ lowPrice, highPrice })}</CardPrice>;
  const points = lowPrice === highPrice ? lowPrice : `${lowPrice} ~ ${highPrice}`;
  return <Text style={font.price}>{`${points} 积分`}</Text>;
}

const styles = createStyles({
  day: { ...font.heading, padding: space.md },
  row: {
    flexDirection: 'row',
    gap: space.md,
    padding: space.md,
    backgroundColor: colors.white,
    ...getBorderStyle(),
  },
  image: { width: IMAGE_SIZE, height: IMAGE_SIZE },
  unavailable: {
    position: 'absolute',
    top: 16,
    left: 16,
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 32,
    backgroundColor: colors.maskPale,
    transform: [{ rotate: '-30deg' }],
  },
  unavailableText: { ...font.small, color: colors.white },
  texts: { flex: 1, justifyContent: 'space-between' },
});
