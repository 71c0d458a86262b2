import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { createStyles } from '../style/createStyles';
import { colors } from '../style/theme';
import { Header, type HeaderProps } from './Header';

interface ScreenProps extends Omit<HeaderProps, 'style'> {
  /** For texts and forms; cards and rows lie on the grey ground. */
  isWhite?: boolean;
  style?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A whole screen with its header. */
export const Screen = ({ isWhite, style, headerStyle, children, ...header }: ScreenProps) => (
  <View style={[styles.screen, isWhite && styles.white, style]}>
    <Header {...header} style={headerStyle} />
    {children}
  </View>
);

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.background },
  white: { backgroundColor: colors.white },
});
