import { SaleTime } from 'app/components/item/SaleTime';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { useWidgetHost } from 'cms/DesignContext';
import type { DesignWidgetRecord, WidgetProps } from 'cms/records';
import { ScrollView, View } from 'react-native';
import { SeckillCell } from './SeckillCell';
import { useSeckillShow } from './useSeckillShow';

type SeckillRecord = DesignWidgetRecord<{ times?: { hour?: number | string }[] }>;

const MOST = 8;
/** The strip takes its place before it is known what is in it. */
const HEIGHT = 205;

/** The flash sale that runs now or comes next, with its first items. */
export default function DesignSeckill({ designContext }: WidgetProps<SeckillRecord>) {
  const { gotoPage } = useWidgetHost();
  const hours = (designContext.content?.data?.times ?? []).flatMap(({ hour }) => hour ?? []);
  const show = useSeckillShow(designContext, hours.join(','));
  if (hours.length === 0) return null;
  if (!show) return <View style={styles.strip} />;
  const { items = [] } = show;
  if (items.length === 0) return null;
  const openSale = () =>
    gotoPage({
      page: '/pages/promotion/seckill',
      query: hours.map((hour, place) => `times%5B${place}%5D=${hour}`).join('&'),
    });
  return (
    <View style={styles.strip}>
      <View style={styles.header}>
        <Text style={[font.title, styles.title]}>限时秒杀</Text>
        <TouchableOpacity hitSlop={space.md} onPress={openSale}>
          <SaleTime {...show} />
        </TouchableOpacity>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.items}>
        {items.slice(0, MOST).map((sold, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: an item may stand twice, with a variant each
          <SeckillCell key={place} sold={sold} />
        ))}
        {items.length > MOST && (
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
    backgroundColor: colors.ground,
  },
  moreText: { ...font.note, width: 14, lineHeight: 18 },
});
