import { formatCardPrice } from 'app/components/item/card/formatCardPrice';
import { toItemParams } from 'app/components/item/card/toItemParams';
import { TitlePrice } from 'app/components/item/TitlePrice';
import { Button } from 'app/components/kit/Button';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { ItemCard } from 'app/domain/item';
import { images } from 'app/images/index';
import { useWindowDimensions, View } from 'react-native';

const NARROW = 360;
const TOP_RANKS = 3;

/** An item in a list of bestsellers, with its rank and a button to buy it. */
export function RankedItem({ item, rank }: { item: ItemCard; rank: number }) {
  const { navigate } = useNavigation();
  const isNarrow = useWindowDimensions().width < NARROW;
  const side = isNarrow ? 60 : 100;
  const open = () => navigate('Item', toItemParams(item, side));
  return (
    <TouchableOpacity style={styles.card} accessibilityRole="link" onPress={open}>
      <Image
        source={{ uri: item.mainImage }}
        resizeMode="contain"
        style={{ width: side, height: side, margin: 10 }}
      />
      <View style={styles.flag}>
        <Image
          source={images[rank <= TOP_RANKS ? 'design/rank-top' : 'design/rank']}
          isNoDefault
          style={styles.flagImage}
        />
        <Text allowFontScaling={false} style={styles.rank}>
          {rank}
        </Text>
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={font.body}>
          {item.name}
        </Text>
        <View style={styles.footer}>
          <View style={styles.figures}>
            <TitlePrice price={formatCardPrice(item)} size={isNarrow ? 16 : 18} />
            <Text style={font.note}>{`已售${item.saleQuantity ?? 0}台`}</Text>
          </View>
          <Button type="sale" size="small" onClick={open}>
            立即购买
          </Button>
        </View>
      </View>
    </TouchableOpacity>
  );
}

const styles = createStyles({
  card: {
    flexDirection: 'row',
    marginBottom: space.sm,
    paddingRight: space.md,
    backgroundColor: colors.white,
  },
  flag: { position: 'absolute', left: 8, top: 0, width: 16, height: 22, alignItems: 'center' },
  flagImage: { position: 'absolute', width: 16, height: 22 },
  rank: { fontSize: 12, lineHeight: 18, fontWeight: '700', color: colors.white },
  texts: { flex: 1, justifyContent: 'space-between', paddingVertical: space.md },
  footer: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  figures: { flex: 1 },
});
