import { useRegionPicker } from 'app/components/address/AddressPopup/useRegionPicker';
import { ListItem } from 'app/components/kit/ListItem';
import { Text } from 'app/components/kit/Text';
import { font } from 'app/components/style/font';
import { useAppState } from 'app/core/store/hooks';
import { ItemType } from 'app/domain/item';
import { useItem } from '../ItemContext';
import { useItemActions } from '../useItemActions';

/** The delivery region and the expected delivery date. Pressing it opens the region picker. */
export function DeliveryRow() {
  const pickRegion = useRegionPicker();
  const addressText = useAppState(({ shop }) => shop.addressText);
  const deliveryDesc = useItem((entry) => entry.deliveryDesc);
  // The server returns a delivery date even for an item that is no longer sold.
  const isSold = useItem((entry) => (entry.item.item.status ?? 0) >= 0);
  return (
    <ListItem label="送至" arrow disableBottomBorder onClick={pickRegion}>
      <Text style={font.body}>{addressText || '请选收货点'}</Text>
      {/* Reserve the line while the date loads, to avoid a layout shift. */}
      {isSold && (!deliveryDesc || deliveryDesc.desc) && (
        <Text style={font.note}>{deliveryDesc?.desc ?? '\u00a0'}</Text>
      )}
    </ListItem>
  );
}

/** The selected variant and quantity. Pressing it opens the sheet to change them. */
export function SkuRow() {
  const { popSkuSelector } = useItemActions();
  const item = useItem((entry) => entry.item);
  const selectedSku = useItem((entry) => entry.selectedSku);
  const quantity = useItem((entry) => entry.selectedQuantity);
  const isStart = useItem((entry) => entry.currentPromotion?.isStart);
  if (item.item.type === ItemType.activity && !isStart) return null;

  const parts = selectedSku
    ? selectedSku.attrs?.map(({ attrVal }) => attrVal)
    : item.groupedSkuAttrs.map(({ attrKey }) => attrKey);
  return (
    <ListItem
      label={selectedSku ? '已选' : '选择'}
      arrow
      disableBottomBorder
      onClick={() => popSkuSelector()}
    >
      {`${parts?.join(',') ?? ''}${quantity}件`}
    </ListItem>
  );
}
