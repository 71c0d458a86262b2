import { Arrow } from 'app/components/kit/Arrow';
import { Checkbox } from 'app/components/kit/Checkbox';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Popup } from 'app/components/sheet/Popup';
import { SelectPopup } from 'app/components/sheet/SelectPopup';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space, theme } from 'app/components/style/theme';
import { View } from 'react-native';
import type { OptionField } from './fields';

interface FormOptionsProps<Values> {
  kind: 'tab' | 'select' | 'checkbox';
  field: OptionField<Values>;
  value: unknown;
  onChange: (value: string | number | boolean) => void;
}

/**
 * Lets the user select one of several options: `tab` shows them as chips, `checkbox` as checkboxes, and `select` as a
 * list in a bottom sheet.
 */
export function FormOptions<Values>({ kind, field, value, onChange }: FormOptionsProps<Values>) {
  if (kind === 'select') return <FormSelect field={field} value={value} onChange={onChange} />;
  return (
    <View style={styles.options}>
      {field.data.map((option) => {
        const isSelected = option.value === value;
        const choose = () => onChange(option.value);
        return kind === 'checkbox' ? (
          <Checkbox key={option.text} checked={isSelected} onChange={choose}>
            {option.text}
          </Checkbox>
        ) : (
          <TouchableOpacity
            key={option.text}
            style={[styles.chip, isSelected && styles.selected]}
            onPress={choose}
          >
            <Text style={isSelected && styles.selectedText}>{option.text}</Text>
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

function FormSelect<Values>({ field, value, onChange }: Omit<FormOptionsProps<Values>, 'kind'>) {
  const { text, data, disabled } = field;
  const rows = data.map((option) => ({ label: option.text, value: option.value }));
  const selected = rows.find((row) => row.value === value);
  const choose = () =>
    Popup.show(
      <SelectPopup
        title={text}
        list={rows}
        selectedItem={selected}
        onChange={(row) => onChange(row.value)}
      />,
    );
  return (
    <TouchableOpacity style={styles.select} disabled={disabled} onPress={choose}>
      <Text style={styles.selectText}>* {text}</Text>
      <Text>{selected?.label}</Text>
      <Arrow />
    </TouchableOpacity>
  );
}

const styles = createStyles({
  options: {
    minHeight: 56,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    gap: space.md,
  },
  chip: {
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: space.md,
    borderWidth: 1,
    borderColor: colors.outline,
    borderRadius: theme.radius_sm,
  },
  selected: { borderColor: colors.accent },
  selectedText: { color: colors.accent },
  select: { height: 64, flexDirection: 'row', alignItems: 'center', gap: space.xs },
  selectText: { flex: 1 },
});
