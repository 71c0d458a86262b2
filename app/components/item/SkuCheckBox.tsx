import { Label } from 'app/components/kit/Label';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { colors, theme } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface SkuCheckBoxProps {
  checked?: boolean;
  /** Called with the new state, the option's value, its attribute, and the index of the attribute's row. */
  onchange?: (checked: boolean, checkValue?: string, checkKey?: string, index?: number) => unknown;
  checkValue?: string;
  checkKey?: string;
  /** Index of the attribute's row. */
  index?: number;
  disabled?: boolean;
  /** Looks disabled, but can be pressed. */
  noStock?: boolean;
  /** Prevents the user from deselecting the option. */
  isUncheck?: boolean;
  borderColor?: string;
  backgroundColor?: string;
  checkedBorderColor?: string;
  checkedBackgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** An option of an attribute, such as a color or a size. */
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
        <Label style={checked && styles.selected}>{children}</Label>
      </View>
    </TouchableOpacity>
  );
}

const styles = createStyles({
  selected: { color: colors.white },
  chip: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    // Set this explicitly. Otherwise Android keeps the dashed border when the option is available again.
    borderStyle: 'solid',
    borderRadius: theme.radius_xs,
  },
  disabled: { borderStyle: 'dashed', borderColor: colors.inkFaint, backgroundColor: colors.white },
});
