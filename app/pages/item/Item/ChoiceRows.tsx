import { Text } from 'app/components/kit/Text';
import { useRegionPicker } from 'app/components/popups/AddressPopup/useRegionPicker';
import { createStyles } from 'app/components/style/createStyles';
import { theme } from 'app/components/style/theme';
import { useAppState } from 'app/core/store/hooks';
import { ItemType } from 'app/records/item';
import { InfoRow } from './InfoRow';
import { useItem } from './ItemContext';
import { useItemActions } from './useItemActions';

/** Where the item is to be sent, and what is said of the way there. */
export function DeliveryRow() {
  const pickRegion = useRegionPicker();
  const addressText = useAppState(({ shop }) => shop.addressText);
  const deliveryDesc = useItem((entry) => entry.deliveryDesc);
  return (
    <InfoRow label="送至" onPress={pickRegion}>
      <Text style={styles.text}>{addressText || '请选收货点'}</Text>
      {/* The line keeps its place until it is known. */}
      {(!deliveryDesc || deliveryDesc.desc) && <Text style={styles.note}>{deliveryDesc?.desc ?? ' '}</Text>}
    </InfoRow>
  );
}

/** The variant and the quantity that would be bought now. */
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
    <InfoRow label={selectedSku ? '已选' : '选择'} onPress={() => popSkuSelector()}>
      <Text style={styles.text}>{`${parts?.join(',') ?? ''}${quantity}件`}</Text>
    </InfoRow>
  );
}

const styles = createStyles({
  text: { fontSize: 13, fontWeight: '400' },
  note: { fontSize: 12, color: theme.color_text_secondary },
});
