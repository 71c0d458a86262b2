import { isRequired, type Rule } from 'app/components/form/rules';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { useNativeDriver } from 'app/core/device/nativeDriver';
import { isWeb } from 'app/core/edition';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Pressable, View } from 'react-native';
import {
  ControlledTextInput,
  type ControlledTextInputProps,
  type TextInputHandle,
} from './ControlledTextInput';
import { type FieldProps, useFormField } from './Form';
import { type InputType, keyboardTypes } from './InputItem';
import { Label } from './Label';
import { Text } from './Text';

const FLOAT_MS = 300;
const FLOATED_SIZE = 10 / 14;
const FLOAT_HEIGHT = 20;

export interface AnimatedInputItemProps extends Omit<ControlledTextInputProps, 'value' | 'onBlur' | 'style'> {
  fieldProps: FieldProps;
  /** The label. It lies on the empty input, and floats above it once the input is focused or has text. */
  holderText: string;
  type?: InputType;
  /** Help text below the input. */
  desc?: string;
  /** Shown after the input, such as a button. */
  extra?: ReactNode;
  /** Called with the text when the input loses the focus. */
  onInputBlur?: (text: string) => void;
}

/** Rejects text that consists only of spaces. An empty text passes, because the `required` rule handles it. */
export const valiEmpty = (value = '') => (value && !value.trim() ? '不能为空' : undefined);

const notBlank: Rule = { validator: valiEmpty, message: '必填字段不能为空' };

/** A text input with a floating label. It must be inside a `Form`. */
export function AnimatedInputItem({
  fieldProps,
  holderText,
  type = 'text',
  desc,
  extra,
  onChange,
  onFocus,
  onInputBlur,
  placeholder,
  ...props
}: AnimatedInputItemProps) {
  const { rules = [] } = fieldProps;
  const needsText = type !== 'password' && isRequired(rules);
  const { value = '', setValue } = useFormField({
    ...fieldProps,
    rules: needsText ? [...rules, notBlank] : rules,
  });
  const [isFocused, setFocused] = useState(false);
  const input = useRef<TextInputHandle>(null);
  const isFloating = isFocused || value !== '' || props.editable === false;
  const labelStyle = useFloatingLabel(isFloating);

  return (
    <View>
      {/* Browsers would otherwise focus this row when the user presses Tab, before the input inside it. */}
      <Pressable style={styles.wrap} tabIndex={isWeb ? -1 : undefined} onPress={() => input.current?.focus()}>
        <Animated.View style={[styles.label, labelStyle]} pointerEvents="none">
          <Text style={font.body}>{holderText}</Text>
        </Animated.View>
        <View style={styles.row}>
          <ControlledTextInput
            keyboardType={keyboardTypes[type]}
            accessibilityLabel={holderText}
            {...props}
            placeholder={isFloating ? placeholder : undefined}
            ref={input}
            secureTextEntry={type === 'password'}
            value={value}
            onChange={(text) => {
              onChange?.(text);
              setValue(text);
            }}
            onFocus={(event) => {
              setFocused(true);
              onFocus?.(event);
            }}
            onBlur={() => {
              setFocused(false);
              onInputBlur?.(value);
            }}
            style={styles.input}
          />
          <Label>{extra}</Label>
        </View>
      </Pressable>
      {desc !== undefined && <Text style={font.note}>{desc}</Text>}
    </View>
  );
}

/**
 * Animates the label between its two positions. If the focus changes during the animation, the label returns from where
 * it is.
 */
function useFloatingLabel(isFloating: boolean) {
  const progress = useRef(new Animated.Value(isFloating ? 1 : 0)).current;
  useEffect(() => {
    const animation = Animated.timing(progress, {
      toValue: isFloating ? 1 : 0,
      duration: FLOAT_MS,
      useNativeDriver,
    });
    animation.start();
    return () => animation.stop();
  }, [progress, isFloating]);
  return {
    transform: [
      { translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [0, -FLOAT_HEIGHT] }) },
      { scale: progress.interpolate({ inputRange: [0, 1], outputRange: [1, FLOATED_SIZE] }) },
    ],
  };
}

const styles = createStyles({
  wrap: { height: 56, justifyContent: 'flex-end' },
  label: { position: 'absolute', left: 0, bottom: 8, transformOrigin: 'left' },
  row: { height: 36, flexDirection: 'row', alignItems: 'center' },
  input: { flex: 1, height: 36, paddingHorizontal: 0, fontSize: 16 },
});
