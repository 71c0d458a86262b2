import { Arrow } from 'app/components/kit/Arrow';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { type ReactNode, useContext } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useFieldError, useFieldValue } from '../useForm';
import { IsLastRowContext } from './AntdForm';
import type { AntdFormControl } from './AntdFormControl';
import { RowInput, type RowInputProps } from './RowInput';

/** Draws a part of the row from its value, and may set that. */
type Slot<Value> = (value: Value, setValue: (value: Value) => void) => ReactNode;

interface AntdFormItemProps<Data extends object, Name extends keyof Data> extends RowInputProps {
  control: AntdFormControl<Data>;
  name: Name;
  /** `link` leads to a choice elsewhere by `onPress`; `none` leaves all but the label to the slots. */
  type?: 'input' | 'password' | 'link' | 'none';
  label?: string;
  labelWidth?: number;
  onPress?: () => unknown;
  noLinkArrow?: boolean;
  noBorder?: boolean;
  /** Writes a value that is no text. */
  formatValue?: (value: Data[Name]) => string;
  /** Help under the row. */
  tips?: string;
  renderHeader?: Slot<Data[Name]>;
  /** Takes the input's place. */
  renderInput?: Slot<Data[Name]>;
  renderInnerLeft?: Slot<Data[Name]>;
  renderInnerRight?: Slot<Data[Name]>;
  /** What stands below the row and its help. */
  renderExtra?: Slot<Data[Name]>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A row of an `AntdForm`: a label and the value of one field. */
export function AntdFormItem<Data extends object, Name extends keyof Data>({
  control,
  name,
  type = 'input',
  label,
  labelWidth = control.options.labelWidth,
  onPress,
  noLinkArrow = false,
  noBorder = false,
  formatValue = (value) => String(value ?? ''),
  tips,
  renderHeader,
  renderInput,
  renderInnerLeft,
  renderInnerRight,
  renderExtra,
  containerStyle,
  ...input
}: AntdFormItemProps<Data, Name>) {
  const value = useFieldValue(control, name) as Data[Name];
  const error = useFieldError(control, name);
  const isLast = useContext(IsLastRowContext);
  const setValue = (next: Data[Name]) => {
    control.setFieldValue(name, next);
    control.checkFields([name]);
  };
  const renderSlot = (slot?: Slot<Data[Name]>) => slot?.(value, setValue);

  const Row = onPress ? TouchableOpacity : View;
  return (
    <Row style={[styles.row, !isLast && !noBorder && styles.line, containerStyle]} onPress={onPress}>
      {renderSlot(renderHeader)}
      <View style={styles.content}>
        {label !== undefined && (
          <Text style={[styles.label, { width: labelWidth }]}>
            {control.isMarkedRequired(name) && <Text style={styles.star}>*</Text>}
            {label}
          </Text>
        )}
        {renderSlot(renderInnerLeft)}
        {renderSlot(renderInput) ??
          (type !== 'none' && (
            <RowInput
              {...input}
              isPassword={type === 'password'}
              disabled={input.disabled || type === 'link'}
              value={formatValue(value)}
              onChange={(text) => setValue(text as Data[Name])}
            />
          ))}
        {renderSlot(renderInnerRight)}
        {type === 'link' && !noLinkArrow && <Arrow />}
      </View>
      {control.options.inlineError && error && <Text style={styles.problem}>{error}</Text>}
      {tips !== undefined && (
        <Text numberOfLines={10} style={styles.tips}>
          {tips}
        </Text>
      )}
      {renderSlot(renderExtra)}
    </Row>
  );
}

const styles = createStyles({
  row: { paddingHorizontal: 20, backgroundColor: colors.white },
  line: { borderBottomWidth: 1, borderBottomColor: colors.line },
  content: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  label: { marginRight: space.sm, color: colors.ink },
  star: { color: colors.red },
  problem: { ...font.warning, paddingBottom: space.md },
  tips: { ...font.note, paddingBottom: space.md, lineHeight: 18 },
});
