import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import moreGoods from 'app/images/design/more.png';
import type { DesignLink, DesignWidgetRecord, WidgetProps } from 'cms/records';
import { getStyles } from 'cms/styles';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { FlatList } from 'react-native';
import { SliderCard, type SliderGoods, type SliderPart } from './SliderCard';

type GoodsSliderRecord = DesignWidgetRecord<{
  items?: SliderGoods[];
  display?: SliderPart[];
  /** Link of the "查看更多" tile at the end. If omitted, there is no such tile. */
  url?: DesignLink;
  moreImg?: string;
}>;

const CARD_WIDTH = 156;
const FIRST_CARDS = 3;

/** Scroll position of each slider, because sliders far from the visible area are unmounted. */
const offsets = new WeakMap<object, number>();

/** Product cards in a row that scrolls sideways. */
export default function DesignGoodsSlider({ designContext }: WidgetProps<GoodsSliderRecord>) {
  const { content, style } = designContext;
  const { items = [], display = [], url, moreImg } = content?.data ?? {};
  const { gotoPage } = useWidgetHost();
  if (items.length === 0) return null;
  const offset = offsets.get(designContext) ?? 0;
  const more = (
    <TouchableOpacity style={styles.more} onPress={() => gotoPage(url)}>
      <Image source={moreImg ? { uri: moreImg } : moreGoods} style={styles.moreImage} />
      <Text style={styles.moreText}>查看更多</Text>
    </TouchableOpacity>
  );
  return (
    <FlatList
      horizontal
      showsHorizontalScrollIndicator={false}
      data={items}
      keyExtractor={({ id }, index) => `${id} ${index}`}
      // Render all cards up to the stored position, because Android can't scroll further than the initial ones.
      initialNumToRender={Math.ceil(offset / CARD_WIDTH) + FIRST_CARDS}
      contentOffset={{ x: offset, y: 0 }}
      onScroll={({ nativeEvent }) => offsets.set(designContext, nativeEvent.contentOffset.x)}
      scrollEventThrottle={16}
      style={getStyles(style, ['margin'])}
      contentContainerStyle={styles.row}
      renderItem={({ item }) => <SliderCard goods={item} parts={display} />}
      ListFooterComponent={url?.page ? more : undefined}
    />
  );
}

const styles = createStyles({
  row: { paddingHorizontal: space.sm },
  more: {
    width: 148,
    height: 230,
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: space.md,
  },
  moreImage: { width: 72, height: 72 },
  moreText: { marginTop: space.sm, color: colors.inkSoft },
});
