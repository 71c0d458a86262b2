/*
 * Shows a horizontal strip with the first items of a flash sale and a countdown. The configured
 * hours go to `useCurrentSeckill`, whose result decides what is drawn: an empty placeholder while
 * it is undefined, nothing for a sale without items, otherwise the strip. The countdown and the
 * "more" button open the same sale page with the same hours.
 */
import { SaleCountDown } from 'app/components/item/SaleCountDown';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import type { DesignWidgetRecord, WidgetProps } from 'cms/records';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { ScrollView, View } from 'react-native';
import { SeckillItemCard } from './SeckillItemCard';
import { useCurrentSeckill } from './useCurrentSeckill';

type SeckillRecord = DesignWidgetRecord<{ times?: { hour?: number | string }[] }>;

/**
 * The "more" button appears from the ninth item on; with exactly eight there is nothing more to
 * show.
 */
const MAX_ITEMS = 8;
/** Minimum height of the strip, which is reserved while the sale loads, to avoid a layout shift. */
const HEIGHT = 205;

/** The current or next flash sale, with its first items. */
export default function DesignSeckill({ designContext }: WidgetProps<SeckillRecord>) {
  const { gotoPage } = useWidgetHost();
  // Entries without an hour are dropped, but hour 0 is kept because `??` tests just for null and
  // undefined. Hours 10, none and 0 give [10, 0], which is passed on as "10,0".
  const hours = (designContext.content?.data?.times ?? []).flatMap(({ hour }) => hour ?? []);
  // Must run before the early returns below, since React needs the same hooks in each render. The
  // hours are joined because a string compares by value in the hook's effect, while this array is
  // new in each render.
  const sale = useCurrentSeckill(designContext, hours.join(','));
  if (hours.length === 0) return null;
  // Undefined means that no answer has come yet. A failed first load gives a sale without items
  // instead and ends at the next check.
  if (!sale) return <View style={styles.strip} />;
  const { items = [] } = sale;
  if (items.length === 0) return null;
  // The brackets in the keys are already percent-encoded: hours 10 and 14 give
  // times%5B0%5D=10&times%5B1%5D=14.
  const openSale = () =>
    gotoPage({
      page: '/pages/promotion/seckill',
      query: hours.map((hour, index) => `times%5B${index}%5D=${hour}`).join('&'),
    });
  return (
    <View style={styles.strip}>
      <View style={styles.header}>
        <Text style={[font.title, styles.title]}>限时秒杀</Text>
        <TouchableOpacity hitSlop={space.md} onPress={openSale}>
          <SaleCountDown {...sale} />
        </TouchableOpacity>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.items}>
        {items.slice(0, MAX_ITEMS).map((saleItem, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: several variants of an item have the same ID
          <SeckillItemCard key={index} saleItem={saleItem} />
        ))}
        {items.length > MAX_ITEMS && (
          <TouchableOpacity style={styles.more} onPress={openSale}>
            <Text numberOfLines={0} style={styles.moreText}>
              查看更多
            </Text>
          </TouchableOpacity>
        )}
      </ScrollView>
    </View>
  );
}

/**
 * `strip` serves both the placeholder and the loaded strip, so the two share their minimum height
 * and background. The narrow `moreText` makes the button's label wrap into a column.
 */
const styles = createStyles({
  title: { fontWeight: '600' },
  strip: { minHeight: HEIGHT, backgroundColor: colors.white },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.md,
    paddingTop: space.md,
  },
  items: { gap: space.sm, padding: space.md },
  more: {
    width: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius_lg,
    backgroundColor: colors.background,
  },
  moreText: { ...font.note, width: 14, lineHeight: 18 },
});
