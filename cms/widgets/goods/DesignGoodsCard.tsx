import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { getTileWidth } from 'app/components/style/tiles';
import { getWindowWidth } from 'app/components/style/windowSize';
import type { DesignWidgetRecord, WidgetProps } from 'cms/records';
import { getStyles } from 'cms/styles';
import { View } from 'react-native';
import { type CardLayout, cardLayouts } from './cardLayouts';
import { GoodsCard, type GoodsCardItem } from './GoodsCard';

type GoodsCardRecord = DesignWidgetRecord<{
  type?: CardLayout;
  items?: GoodsCardItem[];
  buyButton?: boolean;
}>;

/** Product cards, in one of five layouts. */
export default function DesignGoodsCard({ designContext: { content, style } }: WidgetProps<GoodsCardRecord>) {
  const { type, items, buyButton = false } = content?.data ?? {};
  const layout = type && cardLayouts[type];
  if (!items || !layout) return null;
  const margin = getStyles(style, ['margin']);
  if (items.length === 0) return <Text style={[styles.empty, margin]}>当前暂无商品数据</Text>;
  const width = getWindowWidth() - Number(margin.marginLeft ?? 0) - Number(margin.marginRight ?? 0);
  const cardWidth = getTileWidth(width, layout.columns, layout.gap);
  return (
    <View style={[margin, styles.cards, { columnGap: layout.gap, rowGap: layout.rowGap }]}>
      {items.map((item, index) =>
        item.id ? (
          <GoodsCard
            // biome-ignore lint/suspicious/noArrayIndexKey: an item can be in the list twice
            key={index}
            item={item}
            layout={layout}
            width={cardWidth}
            hasButton={buyButton}
            descriptionStyle={getStyles(style, ['subTitle'])}
          />
        ) : (
          // biome-ignore lint/suspicious/noArrayIndexKey: a placeholder has no ID
          layout.columns > 1 && <View key={index} style={{ width: cardWidth }} />
        ),
      )}
    </View>
  );
}

const styles = createStyles({
  cards: { flexDirection: 'row', flexWrap: 'wrap' },
  empty: { height: 40, lineHeight: 40, textAlign: 'center', color: colors.inkSoft },
});
