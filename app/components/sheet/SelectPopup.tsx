import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Popup } from 'app/components/sheet/Popup';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { SheetFrame } from './SheetFrame';

export interface SelectOption {
  label: string;
  value: string | number | boolean;
}

interface SelectPopupProps<Row extends SelectOption> {
  list: readonly Row[];
  title?: string;
  /** The row that is marked as selected. */
  selectedItem?: SelectOption;
  onChange?: (row: Row) => void;
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Content of a bottom sheet: a list from which the user selects one row. */
export const SelectPopup = <Row extends SelectOption>({
  list,
  title,
  selectedItem,
  onChange,
  onClose,
  style,
}: SelectPopupProps<Row>) => (
  <SheetFrame title={title} onClose={onClose} style={style}>
    <ScrollView>
      {list.map((row) => {
        const isSelected = row.value === selectedItem?.value && row.label === selectedItem.label;
        return (
          <TouchableOpacity
            key={`${row.value} ${row.label}`}
            style={styles.row}
            accessibilityRole="radio"
            aria-checked={isSelected}
            onPress={() => {
              Popup.hide();
              onChange?.(row);
            }}
          >
            <Svg type={isSelected ? 'xuanzeYixuan' : 'xuanzeWeixuan'} width={16} height={16} />
            <Text style={styles.label}>{row.label}</Text>
          </TouchableOpacity>
        );
      })}
    </ScrollView>
  </SheetFrame>
);

const styles = createStyles({
  row: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 20,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  label: { flex: 1, marginLeft: space.sm },
});
