import { useRegionPicker } from 'app/components/address/AddressPopup/useRegionPicker';
import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useAppState } from 'app/core/store/hooks';

/** The region that stock is checked for. Pressing it opens the region picker. */
export function DeliveryRegion() {
  const addressText = useAppState(({ shop }) => shop.addressText);
  const pickRegion = useRegionPicker();
  return (
    <TouchableOpacity style={styles.row} hitSlop={space.md} onPress={pickRegion}>
      <Iconfont type="ic-address" size={14} color={colors.accent} />
      <Text style={styles.text}>{addressText}</Text>
      <Iconfont type="ic-skip-right" size={12} color={colors.accent} />
    </TouchableOpacity>
  );
}

const styles = createStyles({
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: space.xs },
  text: { ...font.small, flexShrink: 1, color: colors.accent },
});
