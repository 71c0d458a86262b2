import { Arrow } from 'app/components/kit/Arrow';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Popup } from 'app/components/sheet/Popup';
import { type SelectOption, SelectPopup } from 'app/components/sheet/SelectPopup';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { inputStyles } from './inputStyles';

interface SelectFieldProps<Row extends SelectOption> {
  /** The label. It is also the title of the list. */
  name: string;
  list: readonly Row[];
  value?: Row;
  onChange: (row: Row) => void;
}

/** A form row for a value that the user selects from a list in a bottom sheet. */
export function SelectField<Row extends SelectOption>({
  name,
  list,
  value,
  onChange,
}: SelectFieldProps<Row>) {
  const choose = () => {
    Popup.show(<SelectPopup title={name} list={list} selectedItem={value} onChange={onChange} />);
  };
  return (
    <TouchableOpacity
      style={inputStyles.inputWrap}
      onPress={choose}
      accessibilityLabel={`${name} ${value?.label ?? ''}`}
    >
      <Text style={inputStyles.inputLabel}>
        <Text style={inputStyles.required}>*</Text>
        {name}
      </Text>
      <Text style={styles.selected}>{value?.label}</Text>
      <Arrow />
    </TouchableOpacity>
  );
}

const styles = createStyles({
  selected: { ...font.body, flex: 1, marginRight: space.xs, textAlign: 'right' },
});
