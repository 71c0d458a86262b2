import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { type ReactNode, useState } from 'react';
import { type KeyboardTypeOptions, type StyleProp, View, type ViewStyle } from 'react-native';
import { ControlledTextInput, type ControlledTextInputProps } from './ControlledTextInput';
import { type FieldProps, useFormField } from './Form';
import { Label } from './Label';
import { Text } from './Text';

export type InputType = 'text' | 'password' | 'number' | 'phone' | 'digit';

export const keyboardTypes: Record<InputType, KeyboardTypeOptions> = {
  text: 'default',
  password: 'default',
  number: 'numeric',
  phone: 'phone-pad',
  digit: 'decimal-pad',
};

export interface InputItemProps
  extends Omit<ControlledTextInputProps, 'value' | 'secureTextEntry' | 'style'> {
  /** Connects the input to a field of the `Form` around it. By default the input keeps its own text. */
  fieldProps?: FieldProps;
  type?: InputType;
  /** The label. */
  children?: ReactNode;
  /** Width of the label, in characters. By default 5. */
  labelNumber?: number;
  /** Shown after the input, such as a button. */
  extra?: ReactNode;
  /** Style of the whole row. */
  resetPureStyle?: StyleProp<ViewStyle>;
}

/** A row with a label and a text input. */
export function InputItem({ fieldProps, onChange, ...props }: InputItemProps) {
  return fieldProps ? (
    <FieldRow {...props} fieldProps={fieldProps} onChange={onChange} />
  ) : (
    <UncontrolledRow {...props} onChange={onChange} />
  );
}

type RowProps = Omit<InputItemProps, 'fieldProps'>;

function FieldRow({ fieldProps, onChange, ...props }: RowProps & { fieldProps: FieldProps }) {
  const { value, setValue } = useFormField(fieldProps);
  return <Row {...props} value={value} onChange={callBoth(onChange, setValue)} />;
}

function UncontrolledRow({ onChange, ...props }: RowProps) {
  const [value, setValue] = useState('');
  return <Row {...props} value={value} onChange={callBoth(onChange, setValue)} />;
}

const callBoth =
  (first: ((text: string) => void) | undefined, second: (text: string) => void) => (text: string) => {
    first?.(text);
    second(text);
  };

const LABEL_CHARACTER = 16;

function Row({
  type = 'text',
  children,
  labelNumber = 5,
  extra,
  resetPureStyle,
  ...props
}: RowProps & { value?: string }) {
  return (
    <View style={[styles.row, resetPureStyle]}>
      {children !== undefined && (
        <Text style={[styles.label, { width: labelNumber * LABEL_CHARACTER }]}>{children}</Text>
      )}
      <ControlledTextInput
        keyboardType={keyboardTypes[type]}
        secureTextEntry={type === 'password'}
        {...props}
        style={styles.input}
      />
      <Label>{extra}</Label>
    </View>
  );
}

const styles = createStyles({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: space.md },
  label: { color: colors.ink, fontWeight: '400' },
  input: { flex: 1, height: 44 },
});
