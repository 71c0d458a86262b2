import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Label } from './Label';
import { Svg } from './Svg';
import { TouchableOpacity } from './TouchableOpacity';

const TAP_SLOP = 13;

interface CheckboxProps {
  checked: boolean;
  /** Called with the new value. */
  onChange?: (checked: boolean) => unknown;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  /** For screen readers, if there is no label. By default "选择". */
  accessibilityLabel?: string;
  /** The label. Tapping it toggles the checkbox too. */
  children?: ReactNode;
}

/** A round checkbox with a label. */
export const Checkbox = ({
  checked,
  onChange,
  disabled,
  style,
  accessibilityLabel = '选择',
  children,
}: CheckboxProps) => (
  <TouchableOpacity
    style={[styles.wrapper, style]}
    disabled={disabled}
    hitSlop={TAP_SLOP}
    onPress={() => onChange?.(!checked)}
    accessibilityRole="checkbox"
    aria-checked={checked}
    accessibilityLabel={children ? undefined : accessibilityLabel}
  >
    <Svg type={checked ? 'xuanzeYixuan' : 'xuanzeWeixuan'} width={18} height={18} />
    <Label style={styles.label}>{children}</Label>
  </TouchableOpacity>
);

const styles = createStyles({
  wrapper: { flexDirection: 'row', alignItems: 'center' },
  label: { marginLeft: space.sm, color: colors.ink },
});
