import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { useWidgetHost } from 'cms/DesignContext';
import { DesignPicture } from 'cms/DesignPicture';
import { HotAreas } from 'cms/HotAreas';
import { getStyleV2, type StyleV2 } from 'cms/styles';
import { WidePicture } from 'cms/WidePicture';
import { useState } from 'react';
import { View } from 'react-native';
import type { RichTab, RichTabGoods } from './records';

interface TabContentProps {
  tab: RichTab;
  goodsStyle?: StyleV2;
  hotAreaStyle?: StyleV2;
}

export const TabContent = ({ tab, goodsStyle, hotAreaStyle }: TabContentProps) =>
  tab.contentType === 'contentHotArea' ? (
    <HotPicture {...tab.contentHotArea} look={hotAreaStyle} />
  ) : (
    <View style={styles.goods}>
      {tab.contentGoodsList?.map((goods) => (
        <GoodsCard key={goods.id} goods={goods} look={goodsStyle} />
      ))}
    </View>
  );

const DESIGN_WIDTH = 375;

function HotPicture({ image, coordinates, look }: RichTab['contentHotArea'] & { look?: StyleV2 }) {
  const [width, setWidth] = useState(0);
  const { borderRadius } = getStyleV2(look, ['borderRadius']);
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <WidePicture picture={image} style={{ borderRadius }} />
      {width > 0 && <HotAreas areas={coordinates} scale={width / DESIGN_WIDTH} />}
    </View>
  );
}

/** The designer's looks of a text of a card: "goodsName", "goodsPrice" and "goodsDesc" have each their own. */
const textLook = (look: StyleV2 | undefined, name: string) =>
  getStyleV2(look, [
    [`${name}Color`, 'color'],
    [`${name}Font`, 'font'],
    [`${name}Padding`, 'padding'],
  ]);

function GoodsCard({ goods, look }: { goods: RichTabGoods; look?: StyleV2 }) {
  const { gotoPage } = useWidgetHost();
  const { height } = getStyleV2(look, [['goodsCoverSize', 'size']]);
  return (
    <TouchableOpacity
      style={[styles.card, getStyleV2(look, ['borderRadius'])]}
      onPress={() => gotoPage({ page: '/pages/goods', query: `id=${goods.id}` })}
    >
      <DesignPicture src={goods.goodsCover} resizeMode="contain" style={{ width: '100%', height }} />
      <Text style={[styles.text, textLook(look, 'goodsName')]}>{goods.goodsName}</Text>
      <Text style={[styles.text, textLook(look, 'goodsPrice')]}>{`¥${goods.goodsPrice ?? ''}`}</Text>
      <Text style={[styles.text, textLook(look, 'goodsDesc')]}>{goods.goodsDesc}</Text>
    </TouchableOpacity>
  );
}

const styles = createStyles({
  goods: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  card: { flexBasis: '30%', flexGrow: 1, maxWidth: '32%', overflow: 'hidden', backgroundColor: colors.white },
  text: { ...font.small, textAlign: 'center' },
});
