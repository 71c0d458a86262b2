import { inputStyles } from 'app/components/form/inputStyles';
import { Arrow } from 'app/components/kit/Arrow';
import { OptionalTouchable } from 'app/components/kit/OptionalTouchable';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { keyboardDismiss } from 'app/core/device/keyboard';

interface SelectRowProps {
  label: string;
  isRequired: boolean;
  value?: string;
  placeholder: string;
  /** Called when the user taps the row, to open the picker. If omitted, the row is read-only. */
  onSelect?: () => void;
}

/** A form row whose value is selected in a picker. */
export const SelectRow = ({ label, isRequired, value, placeholder, onSelect }: SelectRowProps) => (
  <OptionalTouchable
    style={inputStyles.inputWrap}
    accessibilityLabel={`${label} ${value || placeholder}`}
    onPress={
      onSelect &&
      (() => {
        keyboardDismiss();
        onSelect();
      })
    }
  >
    <Text style={inputStyles.inputLabel}>
      {isRequired && <Text style={inputStyles.required}>*</Text>}
      {label}
    </Text>
    <Text
      allowFontScaling
      numberOfLines={2}
      style={[styles.value, !onSelect && styles.readOnly, !value && styles.placeholder]}
    >
      {value || (onSelect && placeholder)}
    </Text>
    {onSelect && <Arrow />}
  </OptionalTouchable>
);

const styles = createStyles({
  value: { ...font.body, flex: 1, paddingVertical: space.md, lineHeight: 20, textAlign: 'right' },
  readOnly: { color: colors.inkSoft },
  placeholder: { color: colors.inkOff },
});
