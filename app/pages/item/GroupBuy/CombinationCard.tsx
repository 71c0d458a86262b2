import { CardPrice } from 'app/components/item/card/CardText';
import { IconCheckBox } from 'app/components/kit/IconCheckBox';
import { Image } from 'app/components/kit/Image';
import { OptionalTouchable } from 'app/components/kit/OptionalTouchable';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { getPrice } from 'app/domain/item/price';
import { getSkuAttrImage, getSortSelectedSku } from 'app/domain/item/skuRules';
import type { SelectedItem } from 'app/domain/promotion/combination';
import { View } from 'react-native';

interface CombinationCardProps {
  selected: SelectedItem;
  /** How many pieces of the item are in the order. */
  count: number;
  onSelectSku: () => unknown;
  onCheck: () => unknown;
}

function choiceText({ item, sku }: SelectedItem) {
  if (item.stockQuantity <= 0) return '当前区域商品无库存';
  if (!sku) return '请选择：未选择';
  return sku.attrs ? `已选择：${sku.attrs.map(({ attrVal }) => attrVal).join('/')}` : '已选择';
}

export function CombinationCard({ selected, count, onSelectSku, onCheck }: CombinationCardProps) {
  const navigation = useNavigation();
  const { item, sku, groupedSkuAttrs = [], isMain, isChecked } = selected;
  const image = getSkuAttrImage(getSortSelectedSku(sku ?? null, groupedSkuAttrs), groupedSkuAttrs);
  return (
    <OptionalTouchable
      style={styles.card}
      accessibilityRole="link"
      onPress={isMain ? undefined : () => navigation.navigate('Item', { itemId: item.id })}
    >
      {!isMain && (
        <IconCheckBox checked={isChecked} isDisabled={item.stockQuantity <= 0} onSelect={onCheck} />
      )}
      <Image source={{ uri: image || item.mainImage }} style={styles.image} />
      <View style={styles.info}>
        <Text numberOfLines={2} style={styles.name}>
          {sku?.name ?? item.name}
        </Text>
        <TouchableOpacity style={styles.choice} hitSlop={space.sm} onPress={onSelectSku}>
          <Text style={font.note}>{choiceText(selected)}</Text>
        </TouchableOpacity>
        <View style={styles.bottom}>
          <CardPrice>{getPrice({ ...item, selectedSku: sku })}</CardPrice>
          <Text style={font.note}>x{count}</Text>
        </View>
      </View>
    </OptionalTouchable>
  );
}

const styles = createStyles({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    padding: space.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
    backgroundColor: colors.white,
  },
  image: { width: 96, height: 96, borderRadius: theme.radius_sm },
  info: { flex: 1, gap: space.sm },
  name: { ...font.body, lineHeight: 20 },
  choice: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    paddingVertical: space.xs,
    paddingHorizontal: space.sm,
    borderRadius: theme.radius_sm,
    backgroundColor: colors.background,
  },
  bottom: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
});
