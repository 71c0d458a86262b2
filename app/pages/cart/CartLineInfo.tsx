import { PrimaryAlert } from 'app/components/dialog/PrimaryAlert';
import { TitlePrice } from 'app/components/item/TitlePrice';
import { Image } from 'app/components/kit/Image';
import { Stepper } from 'app/components/kit/Stepper';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { formatPrice } from 'app/core/format/money';
import { formatGoodName } from 'app/core/format/text';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { CartLine } from 'app/domain/cart';
import { getAttrsText, getLineId, getMaxQuantity, isOutOfStock } from 'app/domain/cart/cartLines';
import { View } from 'react-native';
import type { CartLineProps } from './CartLineRow';
import { LineCheckbox } from './LineCheckbox';

const lineStatusText: Record<number, string> = { [-1]: '下架', [-2]: '冻结', [-3]: '删除' };

/** Returns the data that the item screen shows while it loads. */
const toPreloadedItem = ({ sku, itemName, itemImage }: CartLine) => ({
  item: {
    item: { id: sku.itemId, name: itemName, status: sku.status, lowPrice: sku.price, highPrice: sku.price },
    itemDetail: { wapImages: [{ name: null, url: itemImage, isDefault: true }] },
  },
});

/** A cart line with its checkbox, image, name, price and quantity. */
export function CartLineInfo(props: CartLineProps) {
  const { line, selectionState, priceDrop, purchaseLimit, onSelect, onDelete, onChange } = props;
  const { sku, cartItem, itemName, itemImage } = line;
  const navigation = useNavigation();
  const isSaleable = sku.status === 1;
  const isSoldOut = isOutOfStock(line);
  const maximum = getMaxQuantity(line, purchaseLimit);
  const isOverMaximum = !isSoldOut && cartItem.quantity > maximum;
  const isOverLimit = purchaseLimit > 0 && cartItem.quantity > purchaseLimit;

  const open = () => {
    // A variant that no longer exists has no item to open.
    if (sku.itemId)
      return navigation.navigate('Item', { itemId: sku.itemId, callback: () => toPreloadedItem(line) });
  };
  const changeTo = (quantity: number) => {
    // The stepper shows at most `maximum`, even if the line has more pieces. At a maximum of 1, the first press on
    // minus reduces the line to 1, and only the next one deletes it.
    const reducesToOne = isOverMaximum && maximum === 1;
    if (quantity === 0 && !reducesToOne)
      return void PrimaryAlert('确定要删除吗?', () => onDelete(getLineId(line)));
    const next = isOverMaximum ? maximum : Math.min(quantity, maximum);
    if (!isSoldOut && next > 0) return onChange(line, next);
  };

  return (
    <View style={styles.line}>
      {isSaleable ? (
        <LineCheckbox line={line} selectionState={selectionState} onSelect={onSelect} />
      ) : (
        <Text style={styles.status}>{lineStatusText[sku.status ?? 0] ?? ''}</Text>
      )}
      <TouchableOpacity onPress={open} accessibilityLabel={itemName}>
        <Image source={{ uri: itemImage }} style={styles.image} />
      </TouchableOpacity>
      <View style={styles.info}>
        <TouchableOpacity onPress={open}>
          <Text numberOfLines={2} style={[styles.name, !isSaleable && styles.faint]}>
            {formatGoodName(itemName)}
          </Text>
          <Text style={styles.attributes}>{getAttrsText(sku.attrs)}</Text>
        </TouchableOpacity>
        {priceDrop !== undefined && <Text style={styles.note}>{`比加入时降价${priceDrop}元`}</Text>}
        {isSaleable && isSoldOut && (
          <Text numberOfLines={2} style={styles.note}>
            无货 请更换地址或设置到货提醒
          </Text>
        )}
        {(isOverMaximum || isOverLimit) && <Text style={styles.note}>已超出最大数额</Text>}
        {isSaleable && (
          <View style={styles.buying}>
            <TitlePrice price={formatPrice(sku.price)} size={16} />
            <Stepper
              value={isSoldOut ? cartItem.quantity : Math.min(cartItem.quantity, maximum)}
              min={0}
              max={Math.max(maximum, 1)}
              disabled={isSoldOut}
              onChange={changeTo}
            />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = createStyles({
  line: { flexDirection: 'row', gap: space.sm, padding: space.md, backgroundColor: colors.white },
  status: { ...font.note, width: 24, lineHeight: 88 },
  image: { width: 88, height: 88, borderRadius: theme.radius_lg, backgroundColor: colors.background },
  info: { flex: 1, gap: space.xs },
  name: { ...font.body, lineHeight: 20 },
  faint: { color: colors.inkFaint },
  attributes: { ...font.note, marginTop: space.xs },
  note: { ...font.small, lineHeight: 16, color: colors.orange },
  /** On narrow phones a long price wraps above the stepper. */
  buying: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 32,
  },
});
