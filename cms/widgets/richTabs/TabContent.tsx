/*
 * Shows the content of the chosen tab, either product cards or one picture with pressable areas.
 * `TabContent` picks the branch by `contentType`. The picture branch measures its own width before
 * it places the areas, while each card opens its product page through the widget host.
 */
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { CmsImage } from 'cms/CmsImage';
import { FullWidthImage } from 'cms/FullWidthImage';
import { HotAreas } from 'cms/HotAreas';
import { getStyleV2, type StyleV2 } from 'cms/styles';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { useState } from 'react';
import { View } from 'react-native';
import type { RichTab, RichTabGoods } from './records';

interface TabContentProps {
  tab: RichTab;
  goodsStyle?: StyleV2;
  hotAreaStyle?: StyleV2;
}

/**
 * A missing `contentType` also leads to the products, and a missing product list gives an empty
 * row.
 */
export const TabContent = ({ tab, goodsStyle, hotAreaStyle }: TabContentProps) =>
  tab.contentType === 'contentHotArea' ? (
    <HotAreaImage {...tab.contentHotArea} imageStyle={hotAreaStyle} />
  ) : (
    <View style={styles.goods}>
      {tab.contentGoodsList?.map((goods) => (
        <GoodsCard key={goods.id} goods={goods} cardStyle={goodsStyle} />
      ))}
    </View>
  );

/**
 * The picture width that counts as scale 1 for the area coordinates.
 */
const DESIGN_WIDTH = 375;

function HotAreaImage({
  image,
  coordinates,
  imageStyle,
}: RichTab['contentHotArea'] & { imageStyle?: StyleV2 }) {
  // Stays 0 until the first layout, and the areas wait for it, since a scale of 0 would collapse
  // them. A measured width of 750 gives a scale of 750 / 375 = 2. A later layout with another
  // width updates the scale.
  const [width, setWidth] = useState(0);
  const { borderRadius } = getStyleV2(imageStyle, ['borderRadius']);
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <FullWidthImage image={image} style={{ borderRadius }} />
      {width > 0 && <HotAreas areas={coordinates} scale={width / DESIGN_WIDTH} />}
    </View>
  );
}

/** Returns the style that operators have set for "goodsName", "goodsPrice" or "goodsDesc". */
const getTextStyle = (cardStyle: StyleV2 | undefined, field: string) =>
  getStyleV2(cardStyle, [
    [`${field}Color`, 'color'],
    [`${field}Font`, 'font'],
    [`${field}Padding`, 'padding'],
  ]);

function GoodsCard({ goods, cardStyle }: { goods: RichTabGoods; cardStyle?: StyleV2 }) {
  const { gotoPage } = useWidgetHost();
  // Just the height is taken from the configured cover size; the width follows the card.
  const { height } = getStyleV2(cardStyle, [['goodsCoverSize', 'size']]);
  return (
    <TouchableOpacity
      style={[styles.card, getStyleV2(cardStyle, ['borderRadius'])]}
      onPress={() => gotoPage({ page: '/pages/goods', query: `id=${goods.id}` })}
    >
      <CmsImage src={goods.goodsCover} resizeMode="contain" style={{ width: '100%', height }} />
      <Text style={[styles.text, getTextStyle(cardStyle, 'goodsName')]}>{goods.goodsName}</Text>
      <Text style={[styles.text, getTextStyle(cardStyle, 'goodsPrice')]}>{`¥${goods.goodsPrice ?? ''}`}</Text>
      <Text style={[styles.text, getTextStyle(cardStyle, 'goodsDesc')]}>{goods.goodsDesc}</Text>
    </TouchableOpacity>
  );
}

/**
 * Gives three cards per row. In a row 360 wide, three cards of 30% and two gaps take 3 × 108 + 16
 * = 340, and a fourth doesn't fit. The cards then grow to share the remaining 20. The 32% limit
 * keeps a single card in the last row from filling it.
 */
const styles = createStyles({
  goods: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  card: { flexBasis: '30%', flexGrow: 1, maxWidth: '32%', overflow: 'hidden', backgroundColor: colors.white },
  text: { ...font.small, textAlign: 'center' },
});
