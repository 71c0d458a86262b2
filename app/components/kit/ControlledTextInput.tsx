import { createStyles } from 'app/components/style/createStyles';
import { fontFamily } from 'app/components/style/fontFamily';
import { colors, theme } from 'app/components/style/theme';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, type TextStyle, View } from 'react-native';
import { Iconfont } from './Iconfont';
import { normalizeInput } from './normalizeInput';
import { TouchableOpacity } from './TouchableOpacity';
import { scaleText, usePlaceholderScale, useTextScale } from './textScale';
import { useAutoHeight } from './useAutoHeight';
import { useLocalInputValue } from './useLocalInputValue';

export interface TextInputHandle {
  focus: () => void;
  blur: () => void;
}

export interface ControlledTextInputProps
  extends Omit<TextInputProps, 'value' | 'onChange' | 'onChangeText'> {
  /** The text. If it is null or omitted, the field is empty. */
  value?: string | null;
  onChange?: (text: string) => void;
  /** Hides the text, and adds a button that shows it. */
  secureTextEntry?: boolean;
  /** Focuses the field when this changes to true. */
  focused?: boolean;
  /**
   * Cleans typed or pasted text before it is cut to `maxLength`. By default `normalizeInput`. Passwords and fields
   * with a `maxLength` over 20 aren't normalized.
   */
  normalize?: (text: string, isNumeric: boolean) => string;
  ref?: Ref<TextInputHandle>;
}

/**
 * Fields with a `maxLength` up to this contain numbers or codes, which are normalized. Longer ones contain prose, which
 * isn't.
 */
const MAX_CODE_LENGTH = 20;
/** How much longer than `maxLength` a pasted number may be, because its separators are removed afterwards. */
const MAX_SEPARATORS = 16;

/** The app's text field. Use it instead of React Native's `TextInput`. */
export function ControlledTextInput({
  value,
  onChange,
  secureTextEntry = false,
  focused = false,
  maxLength,
  normalize = normalizeInput,
  style,
  ref,
  ...props
}: ControlledTextInputProps) {
  const input = useRef<TextInput>(null);
  const [isHidden, setHidden] = useState(true);
  const localInput = useLocalInputValue(value ?? '', onChange);
  const textScale = useTextScale();
  const textStyle: TextStyle = StyleSheet.flatten([
    styles.textInput,
    secureTextEntry && styles.textPassInput,
    style,
  ]);
  const placeholderScale = usePlaceholderScale(props, textStyle.fontSize);
  useAutoHeight(input);
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
  }));
  useEffect(() => {
    if (focused) input.current?.focus();
  }, [focused]);
  const isShort = maxLength !== undefined && maxLength <= MAX_CODE_LENGTH;
  const isProse = maxLength !== undefined && maxLength > MAX_CODE_LENGTH;
  const isNumeric = props.keyboardType === 'number-pad' || props.keyboardType === 'numeric';
  const change = (text: string) => {
    const plain = secureTextEntry || isProse ? text : normalize(text, isNumeric);
    if (!isShort || plain.length <= maxLength) localInput.onChangeText(plain);
    // If the field is full, ignore a character that is typed into the middle. Otherwise the last one would be cut off.
    else
      localInput.onChangeText(
        localInput.value?.length === maxLength ? localInput.value : plain.slice(0, maxLength),
      );
  };

  const field = (
    <TextInput
      allowFontScaling={false}
      autoCapitalize="none"
      placeholderTextColor={colors.inkFaint}
      selectionColor={colors.accent}
      underlineColorAndroid="transparent"
      onLayout={placeholderScale.onLayout}
      {...props}
      value={localInput.value}
      onChangeText={change}
      maxLength={isShort ? maxLength + MAX_SEPARATORS : maxLength}
      ref={input}
      secureTextEntry={secureTextEntry && isHidden}
      style={scaleText(textStyle, localInput.value ? textScale : placeholderScale.scale)}
    />
  );
  if (!secureTextEntry) return field;
  return (
    <View style={styles.wrap}>
      {field}
      <TouchableOpacity
        style={styles.eye}
        onPress={() => setHidden(!isHidden)}
        accessibilityLabel={isHidden ? '显示密码' : '隐藏密码'}
      >
        <Iconfont type={isHidden ? 'ic-invisible' : 'ic-visible'} size={16} color={colors.inkSoft} />
      </TouchableOpacity>
    </View>
  );
}

const styles = createStyles({
  textInput: {
    minWidth: 0,
    minHeight: 32,
    paddingHorizontal: 6,
    paddingVertical: 0,
    fontFamily,
    fontSize: theme.font_size_base,
    fontWeight: '400',
    color: colors.ink,
  },
  textPassInput: { flex: 1 },
  wrap: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  eye: { width: 44, height: 44, marginVertical: -6, alignItems: 'center', justifyContent: 'center' },
});
