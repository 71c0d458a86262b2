import { Text, type TextProps } from 'app/components/kit/Text';
import { inputStyles } from './inputStyles';

interface StaticTextProps<Value> extends Omit<TextProps, 'children'> {
  value?: Value;
  /** The field to show if `value` is an object. */
  showKey?: keyof Value;
}

/** Text in a form row, instead of an input. */
export const StaticText = <Value,>({ value, showKey, style, ...props }: StaticTextProps<Value>) => (
  <Text {...props} style={[inputStyles.static, style]}>
    {String((showKey && value ? value[showKey] : value) ?? '')}
  </Text>
);
