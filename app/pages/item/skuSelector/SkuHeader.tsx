import { TitlePrice } from 'app/components/item/TitlePrice';
import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { type ItemForView, ItemType, isForPoints, type Sku } from 'app/domain/item';
import { getPrice } from 'app/domain/item/price';
import { type AttributeChoice, findUnselectedGroup, getSkuAttrImage } from 'app/domain/item/skuRules';
import type { CurrentPromotion } from 'app/domain/promotion';
import { View } from 'react-native';

interface SkuHeaderProps {
  item: ItemForView;
  /** The selected attributes. `sku` is the variant that has them, or null if some are still missing. */
  selected: AttributeChoice;
  sku: Sku | null;
  currentPromotion: CurrentPromotion | null;
  hasStock: boolean;
  quantity: number;
  /** Shown above the price. */
  tipsText?: string;
}

/** The image, price and stock of the selected variant. */
export function SkuHeader(props: SkuHeaderProps) {
  const { item, selected, sku, currentPromotion, hasStock, quantity, tipsText } = props;
  const { type, mainImage, lowPrice, highPrice } = item.item;
  const groups = item.groupedSkuAttrs;
  const image = getSkuAttrImage(selected, groups) || mainImage || item.imageInfos[0]?.url;
  const values = groups.map(({ attrKey }) => selected[attrKey]).filter(Boolean);
  const verb = findUnselectedGroup(selected, groups) ? '请选择' : '已选择';
  return (
    <View style={styles.header}>
      <View style={styles.imageBox}>
        <Image source={{ uri: image }} resizeMode="stretch" style={styles.image} />
      </View>
      {tipsText && <Text style={font.note}>{tipsText}</Text>}
      {isForPoints(item.item) ? (
        <Text style={styles.points}>{`${sku?.price ?? ''} 积分`}</Text>
      ) : (
        <TitlePrice
          price={getPrice({
            lowPrice,
            highPrice,
            selectedSku: sku,
            currentPromotion: sku && currentPromotion,
          })}
          size={20}
        />
      )}
      {type !== ItemType.points && (
        <Text style={font.note}>库存: {hasStock ? '有货' : '当前区域商品无库存'}</Text>
      )}
      <Text style={font.note}>{`${verb}\u00a0\u00a0${values.join(' ')}\u00a0${quantity}件`}</Text>
    </View>
  );
}

const styles = createStyles({
  header: {
    height: 100,
    justifyContent: 'center',
    gap: space.xs,
    paddingLeft: 128,
    paddingRight: space.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  /** The image extends beyond the top of the sheet. */
  imageBox: {
    position: 'absolute',
    top: -20,
    left: space.md,
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: theme.radius_sm,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  image: { width: 102, height: 102 },
  points: { ...font.headline, color: colors.red },
});
