import { ControlledTextInput, type ControlledTextInputProps } from 'app/components/kit/ControlledTextInput';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { useState } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

interface CommentTextProps extends Omit<ControlledTextInputProps, 'value' | 'onChange' | 'style'> {
  /** Makes the input controlled. By default it keeps its own text, starting with `context`. */
  value?: string;
  context?: string;
  onChangeText?: (text: string) => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A multiline text input with a character counter. */
export function CommentText({
  value,
  context = '',
  onChangeText,
  maxLength = 200,
  placeholder = '请输入您的评价内容',
  style,
  textStyle,
  ...props
}: CommentTextProps) {
  const [typed, setTyped] = useState(context);
  const text = value ?? typed;
  const change = (next: string) => {
    setTyped(next);
    onChangeText?.(next);
  };
  return (
    <View style={[styles.box, style]}>
      <ControlledTextInput
        {...props}
        value={text}
        onChange={change}
        maxLength={maxLength}
        placeholder={placeholder}
        multiline
        style={[styles.input, textStyle]}
      />
      <Text style={styles.count}>
        {text.length}/{maxLength}
      </Text>
    </View>
  );
}

const styles = createStyles({
  box: {
    height: 140,
    padding: space.sm,
    paddingBottom: space.xl,
    borderRadius: theme.radius_sm,
    backgroundColor: colors.background,
  },
  input: { ...font.small, flex: 1, paddingHorizontal: 0, lineHeight: 18, textAlignVertical: 'top' },
  count: {
    position: 'absolute',
    right: space.sm,
    bottom: space.sm,
    ...font.note,
  },
});
