import { Button } from 'app/components/kit/Button';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { getTileWidth } from 'app/components/style/tiles';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { PointsExchangeEntry } from 'app/domain/exchange';
import { useWindowDimensions, View } from 'react-native';
import { formatMarketPrice, getDisplayedSku } from './getDisplayedSku';

const GAP = 5;
const EDGES = 24;

export function PointsItem({ entry }: { entry: PointsExchangeEntry }) {
  const { navigate } = useNavigation();
  const width = getTileWidth(useWindowDimensions().width - EDGES, 2, GAP);
  const { id: itemId, name, mainImage } = entry.item;
  const sku = getDisplayedSku(entry);
  const open = () => navigate('Item', { itemId });
  return (
    <View style={[styles.card, { width }]}>
      <TouchableOpacity onPress={open}>
        <Image source={{ uri: mainImage }} style={{ width, height: width }} />
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
      </TouchableOpacity>
      {sku && (
        <>
          <Text style={styles.points}>{`${sku.price}积分`}</Text>
          <Text style={font.note}>{formatMarketPrice(sku)}</Text>
        </>
      )}
      <Button type="primary" size="small" style={[styles.button, { width: width - 16 }]} onClick={open}>
        立即兑换
      </Button>
    </View>
  );
}

const styles = createStyles({
  card: {
    alignItems: 'center',
    paddingBottom: space.sm,
    borderRadius: theme.radius_sm,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  name: {
    ...font.body,
    height: 40,
    marginBottom: 5,
    lineHeight: 20,
    paddingHorizontal: space.sm,
    textAlign: 'center',
  },
  points: { ...font.heading, color: colors.red },
  button: { marginTop: space.sm },
});
