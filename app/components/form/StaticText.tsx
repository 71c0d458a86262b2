import { Text, type TextProps } from 'app/components/kit/Text';
import { inputStyles } from './inputStyles';

interface StaticTextProps<Value> extends Omit<TextProps, 'children'> {
  value?: Value;
  /** Shows this entry of the value. */
  showKey?: keyof Value;
}

/** What a form's row shows in place of an input. */
export const StaticText = <Value,>({ value, showKey, style, ...props }: StaticTextProps<Value>) => (
  <Text {...props} style={[inputStyles.static, style]}>
    {String((showKey && value ? value[showKey] : value) ?? '')}
  </Text>
);
