import type { ReactNode } from 'react';
import { Text } from '../kit/Text';
import { TouchableOpacity } from '../kit/TouchableOpacity';
import { createStyles } from '../style/createStyles';
import { font } from '../style/font';

interface HeaderButtonProps {
  onPress: () => unknown;
  children: ReactNode;
}

/** A text button for the right side of a header. */
export const HeaderButton = ({ onPress, children }: HeaderButtonProps) => (
  <TouchableOpacity style={styles.button} hitSlop={12} onPress={onPress}>
    <Text style={font.body}>{children}</Text>
  </TouchableOpacity>
);

const styles = createStyles({ button: { height: 44, justifyContent: 'center' } });
