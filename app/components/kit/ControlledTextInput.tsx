import { createStyles } from 'app/components/style/createStyles';
import { fontFamily } from 'app/components/style/fontFamily';
import { colors, theme } from 'app/components/style/theme';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, type TextStyle, View } from 'react-native';
import { grow, useFontGrowth, useHintGrowth } from './fontGrowth';
import { Iconfont } from './Iconfont';
import { TouchableOpacity } from './TouchableOpacity';
import { useHeightOfText } from './useHeightOfText';
import { useTyped } from './useTyped';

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
  ref?: Ref<TextInputHandle>;
}

/** The app's text field, as high as its row wants it. */
export function ControlledTextInput({
  value,
  onChange,
  secureTextEntry = false,
  focused = false,
  style,
  ref,
  ...props
}: ControlledTextInputProps) {
  const input = useRef<TextInput>(null);
  const [isHidden, setHidden] = useState(true);
  const typed = useTyped(value ?? '', onChange);
  const growth = useFontGrowth();
  const looks: TextStyle = StyleSheet.flatten([
    styles.textInput,
    secureTextEntry && styles.textPassInput,
    style,
  ]);
  const hint = useHintGrowth(props, looks.fontSize);
  useHeightOfText(input);
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
  }));
  useEffect(() => {
    if (focused) input.current?.focus();
  }, [focused]);

  const field = (
    <TextInput
      allowFontScaling={false}
      autoCapitalize="none"
      placeholderTextColor={colors.inkSoft}
      selectionColor={colors.accent}
      underlineColorAndroid="transparent"
      onLayout={hint.onLayout}
      {...props}
      {...typed}
      ref={input}
      secureTextEntry={secureTextEntry && isHidden}
      style={grow(looks, typed.value ? growth : hint.growth)}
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
