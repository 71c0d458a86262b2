import { ControlledTextInput, type ControlledTextInputProps } from 'app/components/kit/ControlledTextInput';
import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { StyleProp, TextStyle } from 'react-native';

export interface RowInputProps {
  placeholder?: string;
  placeholderTextColor?: string;
  /** Shows the value, or the placeholder, as text that can't be edited. */
  disabled?: boolean;
  /** False adds a button that clears the input. By default true. */
  noClear?: boolean;
  inputKeyboardType?: ControlledTextInputProps['keyboardType'];
  inputReturnKeyType?: ControlledTextInputProps['returnKeyType'];
  inputTextAlign?: 'left' | 'right';
  inputAutoFocus?: boolean;
  inputStyle?: StyleProp<TextStyle>;
  onFocus?: () => void;
  onBlur?: () => void;
}

interface OwnProps extends RowInputProps {
  value: string;
  onChange: (text: string) => void;
  isPassword: boolean;
}

/** The text input of an `AntdFormItem`. It removes commas, because copied amounts such as "1,000" contain them. */
export function RowInput({
  value,
  onChange,
  isPassword,
  placeholder,
  placeholderTextColor = colors.inkFaint,
  disabled = false,
  noClear = true,
  inputKeyboardType,
  inputReturnKeyType = 'done',
  inputTextAlign = 'left',
  inputAutoFocus,
  inputStyle,
  onFocus,
  onBlur,
}: OwnProps) {
  if (disabled) {
    return (
      <Text style={[styles.input, { textAlign: inputTextAlign }, !value && { color: placeholderTextColor }]}>
        {value || placeholder}
      </Text>
    );
  }
  return (
    <>
      <ControlledTextInput
        value={value}
        onChange={(text) => onChange(text.replaceAll(',', ''))}
        secureTextEntry={isPassword}
        placeholder={placeholder}
        placeholderTextColor={placeholderTextColor}
        keyboardType={inputKeyboardType}
        returnKeyType={inputReturnKeyType}
        autoFocus={inputAutoFocus}
        autoComplete="off"
        textAlign={inputTextAlign}
        onFocus={onFocus}
        onBlur={onBlur}
        style={[styles.input, inputStyle]}
      />
      {!noClear && value !== '' && (
        <TouchableOpacity style={styles.clear} onPress={() => onChange('')} accessibilityLabel="清空">
          <Svg type="icDeleteAll" width={16} height={16} />
        </TouchableOpacity>
      )}
    </>
  );
}

const styles = createStyles({
  input: { flex: 1, paddingHorizontal: 0 },
  clear: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
