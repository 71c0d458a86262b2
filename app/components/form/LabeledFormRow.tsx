import { Text } from 'app/components/kit/Text';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { inputStyles } from './inputStyles';

interface LabeledFormRowProps {
  /** The label. */
  name?: string;
  /** Red text before the label. By default the star of required fields; `''` hides it. */
  pre?: string;
  children?: ReactNode;
  leftClass?: StyleProp<ViewStyle>;
  rightClass?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

/** A form row with a label on the left and your own content on the right. */
export const LabeledFormRow = ({
  name = '',
  pre = '*',
  children,
  leftClass,
  rightClass,
  style,
}: LabeledFormRowProps) => (
  <View style={[inputStyles.inputWrap, style]}>
    <View style={leftClass}>
      <Text style={inputStyles.inputLabel}>
        {pre !== '' && <Text style={inputStyles.required}>{pre}</Text>}
        {name}
      </Text>
    </View>
    <View style={[inputStyles.inputBox, rightClass]}>{children}</View>
  </View>
);
