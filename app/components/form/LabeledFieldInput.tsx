import { ControlledTextInput, type ControlledTextInputProps } from 'app/components/kit/ControlledTextInput';
import { Text } from 'app/components/kit/Text';
import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import type { FormState } from './FormState';
import { inputStyles } from './inputStyles';
import { isRequired, type Rules } from './rules';
import { StaticText } from './StaticText';
import { useField } from './useForm';

interface LabeledFieldInputProps<Values extends object>
  extends Omit<ControlledTextInputProps, 'value' | 'onChange' | 'id' | 'style'> {
  form: FormState<Values>;
  /** Name of the field in the form's values. */
  id: keyof Values & string;
  rules?: Rules<Values>;
  initialValue?: string;
  /** The label. */
  children?: ReactNode;
  /** Shows a red star if the field is required. By default true. */
  showRequiredFlag?: boolean;
  /** Shows the value as text that can't be edited. It is still submitted. */
  staticItem?: boolean;
  onChange?: (text: string) => void;
  /** Set this for long text such as a street address. It wraps into several lines instead of being cut off. */
  isMultiline?: boolean;
  /** Shown after the input, such as a captcha or a button. */
  extra?: ReactNode;
  wrapStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  inputStyle?: StyleProp<TextStyle>;
  inputBoxStyle?: StyleProp<ViewStyle>;
}

/** A form row with a label on the left and a text input on the right. */
export function LabeledFieldInput<Values extends object>({
  form,
  id,
  rules,
  initialValue = '',
  children,
  showRequiredFlag = true,
  staticItem = false,
  onChange,
  extra,
  wrapStyle,
  labelStyle,
  inputStyle,
  inputBoxStyle,
  isMultiline = false,
  ...props
}: LabeledFieldInputProps<Values>) {
  const { value, setValue } = useField(form as unknown as FormState<Record<string, string>>, id, {
    rules: rules as Rules<Record<string, string>>,
    initialValue,
  });
  return (
    <View style={[inputStyles.inputWrap, isMultiline && inputStyles.longWrap, wrapStyle]}>
      {children !== undefined && (
        <Text style={[inputStyles.inputLabel, labelStyle]}>
          {showRequiredFlag && isRequired(rules) && <Text style={inputStyles.required}>*</Text>}
          {children}
        </Text>
      )}
      {staticItem ? (
        <StaticText
          allowFontScaling
          value={value}
          numberOfLines={0}
          style={[inputStyles.input, inputStyle]}
        />
      ) : (
        <View style={[inputStyles.inputBox, inputBoxStyle]}>
          <ControlledTextInput
            accessibilityLabel={typeof children === 'string' ? children : undefined}
            multiline={isMultiline}
            submitBehavior={isMultiline ? 'blurAndSubmit' : undefined}
            {...props}
            value={value}
            onChange={(typed) => {
              // Remove line breaks from pasted text, because the value must be a single line.
              const text = isMultiline ? typed.replace(/\s*\n\s*/g, ' ') : typed;
              setValue(text);
              onChange?.(text);
            }}
            style={[inputStyles.input, isMultiline && inputStyles.long, inputStyle]}
          />
        </View>
      )}
      {extra}
    </View>
  );
}
