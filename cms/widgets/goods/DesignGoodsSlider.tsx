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
  /** Where the closing tile leads. */
  url?: DesignLink;
  moreImg?: string;
}>;

const CARD_WIDTH = 156;
const FIRST_CARDS = 3;

/** How far each row was moved, for when it comes back into view. */
const offsets = new WeakMap<object, number>();

/** Goods side by side. */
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
      // Android goes no further than the cards that stand at first.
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
