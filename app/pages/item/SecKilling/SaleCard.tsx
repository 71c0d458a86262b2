import { TitlePrice } from 'app/components/item/TitlePrice';
import { Button } from 'app/components/kit/Button';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { formatPriceShort } from 'app/core/format/money';
import { replaceText } from 'app/core/format/text';
import { htmlToText } from 'app/core/html/htmlText';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { getSoldPercent, type SeckillInfo, type SeckillItem } from 'app/domain/flashSale';
import { View } from 'react-native';

interface SaleCardProps {
  entry: SeckillItem;
  /** Whether the sale is running. Before it starts, users can only set a reminder. */
  isCurrent: boolean;
  onRemind: (entry: SeckillItem) => unknown;
}

/** An item in a flash sale, with its price and stock. */
export function SaleCard({ entry, isCurrent, onRemind }: SaleCardProps) {
  const { item, promotionPrice, itemNoticNum = 0, seckillInfo = {} } = entry;
  const { navigate } = useNavigation();
  const open = () => navigate('Item', { itemId: item.id });
  const { warmPrice, stockQuantity = 0, remainStockQuantity, booked } = seckillInfo;
  const teaserPrice = isCurrent ? undefined : warmPrice;
  return (
    <TouchableOpacity style={styles.card} accessibilityRole="link" onPress={open}>
      <Image source={{ uri: item.listMainImage }} style={styles.image} />
      <View style={styles.texts}>
        <Text style={font.body}>{item.name}</Text>
        <Text style={font.note}>
          {isCurrent ? replaceText(htmlToText(item.advertise)) : `限量${stockQuantity}台`}
        </Text>
        <View style={styles.prices}>
          <TitlePrice price={teaserPrice || formatPriceShort(promotionPrice)} size={20} />
          {!!item.highPrice && <Text style={styles.listPrice}>¥{formatPriceShort(item.highPrice)}</Text>}
        </View>
        <View style={styles.bottom}>
          {isCurrent ? (
            <Stock {...seckillInfo} />
          ) : (
            <Text numberOfLines={2} style={styles.reminded}>
              {itemNoticNum}人已设置提醒
            </Text>
          )}
          {isCurrent ? (
            <Button type="sale" size="small" disabled={!remainStockQuantity} onClick={open}>
              {remainStockQuantity ? '立即抢购' : '已抢光'}
            </Button>
          ) : (
            <Button type={booked ? 'default' : 'ghost'} size="small" onClick={() => onRemind(entry)}>
              {booked ? '已提醒' : '提醒我'}
            </Button>
          )}
        </View>
      </View>
    </TouchableOpacity>
  );
}

const Stock = (info: SeckillInfo) => (
  <View style={styles.stock}>
    <View style={[styles.soldPart, { width: `${getSoldPercent(info)}%` }]} />
    <Text style={styles.stockText}>仅剩{info.canBuyQuantity ?? 0}件</Text>
  </View>
);

const styles = createStyles({
  card: {
    flexDirection: 'row',
    gap: space.md,
    marginHorizontal: space.md,
    marginBottom: space.sm,
    padding: space.md,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.white,
  },
  image: { width: 108, height: 108, borderRadius: theme.radius_sm },
  texts: { flex: 1, gap: space.xs },
  prices: { flexDirection: 'row', alignItems: 'baseline', gap: space.sm },
  listPrice: { ...font.note, flexShrink: 1, textDecorationLine: 'line-through' },
  bottom: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.sm },
  stock: {
    flex: 1,
    maxWidth: 96,
    height: 16,
    borderRadius: 8,
    overflow: 'hidden',
    justifyContent: 'center',
    backgroundColor: colors.redPale,
  },
  soldPart: { position: 'absolute', height: 16, backgroundColor: '#FFB3B5' },
  stockText: { ...font.tag, textAlign: 'center' },
  reminded: { ...font.note, flex: 1 },
});
