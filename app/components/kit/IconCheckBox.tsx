import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { createStyles } from '../style/createStyles';
import { space } from '../style/theme';
import { Label } from './Label';
import { Svg } from './Svg';
import { TouchableOpacity } from './TouchableOpacity';

interface IconCheckBoxProps {
  checked?: boolean;
  isDisabled?: boolean;
  onSelect?: () => unknown;
  /** The label. Tapping it calls `onSelect` too. */
  textChildren?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

const TAP_SLOP = 14;

const getIcon = (checked: boolean, isDisabled: boolean) => {
  if (checked) return 'xuanzeYixuan';
  return isDisabled ? 'mobileCheckboxDisa' : 'icCheckRegular';
};

/** A small checkbox for rows. Unlike `Checkbox`, it doesn't pass a new value: the screen decides what a tap does. */
export function IconCheckBox({
  checked = false,
  isDisabled = false,
  onSelect,
  textChildren,
  style,
}: IconCheckBoxProps) {
  return (
    <TouchableOpacity
      disabled={isDisabled}
      hitSlop={TAP_SLOP}
      onPress={onSelect}
      accessibilityRole="checkbox"
      aria-checked={checked}
      accessibilityLabel={textChildren ? undefined : '选择'}
    >
      <View style={[styles.row, style]}>
        <Svg type={getIcon(checked, isDisabled)} width={16} height={16} />
        <Label>{textChildren}</Label>
      </View>
    </TouchableOpacity>
  );
}

const styles = createStyles({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
});
