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
  /** The field's name. */
  id: keyof Values & string;
  rules?: Rules<Values>;
  initialValue?: string;
  /** The label. */
  children?: ReactNode;
  /** False leaves out the star of a field that has to be filled. */
  showRequiredFlag?: boolean;
  /** Shows the value and takes no input; it is sent all the same. */
  staticItem?: boolean;
  onChange?: (text: string) => void;
  /** A text that may not fit beside its label goes on below, and is seen whole. */
  isLong?: boolean;
  /** What stands behind the input: a captcha's picture, a button. */
  extra?: ReactNode;
  wrapStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  inputStyle?: StyleProp<TextStyle>;
  inputBoxStyle?: StyleProp<ViewStyle>;
}

/** A row of a form: a label and the text of one field. */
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
  isLong = false,
  ...props
}: LabeledFieldInputProps<Values>) {
  const { value, setValue } = useField(form as unknown as FormState<Record<string, string>>, id, {
    rules: rules as Rules<Record<string, string>>,
    initialValue,
  });
  return (
    <View style={[inputStyles.inputWrap, isLong && inputStyles.longWrap, wrapStyle]}>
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
            multiline={isLong}
            submitBehavior={isLong ? 'blurAndSubmit' : undefined}
            {...props}
            value={value}
            onChange={(typed) => {
              // A pasted text may have lines of its own.
              const text = isLong ? typed.replace(/\s*\n\s*/g, ' ') : typed;
              setValue(text);
              onChange?.(text);
            }}
            style={[inputStyles.input, isLong && inputStyles.long, inputStyle]}
          />
        </View>
      )}
      {extra}
    </View>
  );
}
