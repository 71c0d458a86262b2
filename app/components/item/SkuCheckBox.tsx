import { Label } from 'app/components/kit/Label';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { colors, theme } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface SkuCheckBoxProps {
  checked?: boolean;
  /** Called with the new state and with what the chip stands for. */
  onchange?: (checked: boolean, checkValue?: string, checkKey?: string, index?: number) => unknown;
  checkValue?: string;
  checkKey?: string;
  /** The position of the attribute's row. */
  index?: number;
  disabled?: boolean;
  /** Looks disabled and still takes taps. */
  noStock?: boolean;
  /** A tap doesn't take the choice back. */
  isUncheck?: boolean;
  borderColor?: string;
  backgroundColor?: string;
  checkedBorderColor?: string;
  checkedBackgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** One value of an attribute to choose: a colour, a size. */
export function SkuCheckBox({
  checked = false,
  onchange,
  checkValue,
  checkKey,
  index,
  disabled = false,
  noStock = false,
  isUncheck = false,
  borderColor = colors.background,
  backgroundColor = colors.background,
  checkedBorderColor = colors.accent,
  checkedBackgroundColor = colors.accent,
  style,
  children,
}: SkuCheckBoxProps) {
  const chipColors = checked
    ? { borderColor: checkedBorderColor, backgroundColor: checkedBackgroundColor }
    : { borderColor, backgroundColor };
  const toggle = () => {
    if (disabled || (checked && isUncheck)) return undefined;
    return onchange?.(!checked, checkValue, checkKey, index);
  };
  return (
    <TouchableOpacity
      style={style}
      accessibilityRole="radio"
      aria-checked={checked}
      aria-disabled={disabled}
      onPress={toggle}
    >
      <View style={[styles.chip, chipColors, (disabled || noStock) && styles.disabled]}>
        <Label style={checked && styles.chosen}>{children}</Label>
      </View>
    </TouchableOpacity>
  );
}

const styles = createStyles({
  chosen: { color: colors.white },
  chip: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    // Android keeps the dashes of a chip that was sold out unless it is told otherwise.
    borderStyle: 'solid',
    borderRadius: theme.radius_xs,
  },
  disabled: { borderStyle: 'dashed', borderColor: colors.inkFaint, backgroundColor: colors.white },
});
