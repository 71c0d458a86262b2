import { FullWindow } from 'app/components/overlay/FullWindow';
import { formatPrice } from 'app/core/format/money';
import { type Id, sameId } from 'app/core/id';
import { getAttrsText } from 'app/domain/cart/cartLines';
import type { GiftItem } from 'app/domain/gift';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CardPrice } from '../item/card/CardText';
import { FullButton } from '../kit/FullButton';
import { IconCheckBox } from '../kit/IconCheckBox';
import { Image } from '../kit/Image';
import { NavBar } from '../kit/NavBar';
import { ScrollView } from '../kit/ScrollView';
import { Text } from '../kit/Text';
import { TouchableOpacity } from '../kit/TouchableOpacity';
import { RNModal } from '../overlay/RNModal';
import { createStyles } from '../style/createStyles';
import { font } from '../style/font';
import { colors, space, theme } from '../style/theme';

interface GiftPickerProps {
  visible: boolean;
  items: GiftItem[];
  /** Shown if there are no gifts, for example while they load. */
  notice?: ReactNode;
  /** The selected gift. By default, the `choosed` field of the gifts is used. */
  selectedSkuId?: Id;
  /** Only shows the gifts, without checkboxes. */
  disabled?: boolean;
  toggleModal: () => void;
  onSelectGift?: (skuId: Id, name: string) => unknown;
  onPress?: (itemId: Id) => unknown;
}

/** Full-screen list of the gifts that come with a purchase. */
export function GiftPicker({
  visible,
  items,
  notice,
  disabled = false,
  toggleModal,
  ...row
}: GiftPickerProps) {
  const verb = disabled ? '' : '选择';
  return (
    <RNModal visible={visible} animationType="slide" onRequestClose={toggleModal}>
      <FullWindow>
        <NavBar onLeftClick={toggleModal}>{`赠品${verb}`}</NavBar>
        <ScrollView style={styles.list}>
          {items.length === 0 && notice}
          {items.flatMap((gift) =>
            gift.skus?.map((entry) => (
              <GiftRow
                key={entry.sku?.id}
                gift={gift}
                entry={entry}
                disabled={disabled}
                toggleModal={toggleModal}
                {...row}
              />
            )),
          )}
        </ScrollView>
        <FullButton text={`确认${verb}`} style={styles.confirm} onPress={toggleModal} />
      </FullWindow>
    </RNModal>
  );
}

interface GiftRowProps extends Omit<GiftPickerProps, 'visible' | 'items' | 'notice'> {
  gift: GiftItem;
  entry: NonNullable<GiftItem['skus']>[number];
}

function GiftRow({
  gift: { item },
  entry,
  selectedSkuId,
  disabled,
  toggleModal,
  onSelectGift,
  onPress,
}: GiftRowProps) {
  const { sku, giftInfo, choosed } = entry;
  const isAvailable = (sku?.stockQuantity ?? 0) > 0;
  const isSelected = selectedSkuId === undefined ? choosed : sameId(selectedSkuId, sku?.id);
  const choose = () => sku?.id !== undefined && onSelectGift?.(sku.id, item?.name ?? '');
  const open = () => {
    if (item?.id !== undefined) onPress?.(item.id);
    toggleModal();
  };
  return (
    <TouchableOpacity style={styles.row} onPress={open}>
      {!disabled && <IconCheckBox checked={isSelected} isDisabled={!isAvailable} onSelect={choose} />}
      <Image source={{ uri: item?.mainImage }} style={styles.image} />
      <View style={styles.info}>
        <Text numberOfLines={2} style={styles.name}>
          {item?.name}
        </Text>
        <Text style={font.note}>{getAttrsText(sku?.attrs)}</Text>
        <View style={styles.prices}>
          <CardPrice>{formatPrice(0)}</CardPrice>
          <Text style={styles.previousPrice}>¥{formatPrice(sku?.price)}</Text>
          <Text style={styles.count}>{isAvailable ? `x${giftInfo?.receiveLimit ?? 1}` : '已领完'}</Text>
        </View>
      </View>
    </TouchableOpacity>
  );
}

const styles = createStyles({
  list: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    padding: space.md,
    borderBottomWidth: 1,
    borderColor: colors.line,
  },
  image: { width: 96, height: 96, borderRadius: theme.radius_lg },
  info: { flex: 1, gap: space.xs },
  name: { lineHeight: 20 },
  prices: { flexDirection: 'row', alignItems: 'baseline', gap: space.sm },
  previousPrice: { ...font.note, textDecorationLine: 'line-through' },
  count: { ...font.note, flex: 1, textAlign: 'right' },
  confirm: { backgroundColor: colors.red },
});
