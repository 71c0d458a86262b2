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

/** Renders a part of the row. It gets the value of the field, and a function that changes it. */
type Slot<Value> = (value: Value, setValue: (value: Value) => void) => ReactNode;

interface AntdFormItemProps<Data extends object, Name extends keyof Data> extends RowInputProps {
  control: AntdFormControl<Data>;
  name: Name;
  /**
   * `link` shows the value with an arrow, for fields that the user fills in elsewhere: open that in `onPress`. `none`
   * shows no input, only the label and what the `render...` props return. By default `input`.
   */
  type?: 'input' | 'password' | 'link' | 'none';
  label?: string;
  labelWidth?: number;
  onPress?: () => unknown;
  noLinkArrow?: boolean;
  noBorder?: boolean;
  /** Converts the value to text, if it isn't a string. */
  formatValue?: (value: Data[Name]) => string;
  /** Help text below the row. */
  tips?: string;
  /** Renders content above the label. */
  renderHeader?: Slot<Data[Name]>;
  /** Replaces the input. */
  renderInput?: Slot<Data[Name]>;
  /** Renders content between the label and the input. */
  renderInnerLeft?: Slot<Data[Name]>;
  /** Renders content after the input. */
  renderInnerRight?: Slot<Data[Name]>;
  /** Renders content at the bottom, below the help text. */
  renderExtra?: Slot<Data[Name]>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A row of an `AntdForm`, with the label and the input of one field. */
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
