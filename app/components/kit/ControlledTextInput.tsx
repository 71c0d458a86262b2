import { createStyles } from 'app/components/style/createStyles';
import { fontFamily } from 'app/components/style/fontFamily';
import { colors, theme } from 'app/components/style/theme';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, type TextStyle, View } from 'react-native';
import { Iconfont } from './Iconfont';
import { normalizeNumber } from './normalizeNumber';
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
  /** Shown as typed; a missing one as an empty field. */
  value?: string | null;
  onChange?: (text: string) => void;
  /** Hides the text and offers an eye to show it. */
  secureTextEntry?: boolean;
  /** Takes the focus when this turns true. */
  focused?: boolean;
  /** Cleans what is typed or pasted before it is cut to `maxLength`. */
  normalize?: (text: string, isNumeric: boolean) => string;
  ref?: Ref<TextInputHandle>;
}

/** Fields up to this length hold numbers and codes, longer ones prose, which stays as it is typed. */
const MAX_CODE_LENGTH = 20;
/** Extra characters let in for the separators of a pasted number, which are removed before it is cut to `maxLength`. */
const MAX_SEPARATORS = 16;

/** The app's text field, as high as its row wants it. */
export function ControlledTextInput({
  value,
  onChange,
  secureTextEntry = false,
  focused = false,
  maxLength,
  normalize = normalizeNumber,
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
    // A character typed into the middle of a full field must not push out the last one.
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
