import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { createStyles } from '../style/createStyles';
import { colors } from '../style/theme';
import { Header, type HeaderProps } from './Header';

interface ScreenProps extends Omit<HeaderProps, 'style'> {
  /** White background, for screens with text or forms. By default the background is gray, for cards and rows. */
  isWhite?: boolean;
  style?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A screen with a header. Use it as the root of a screen. */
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
