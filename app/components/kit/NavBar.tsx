import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Iconfont, type IconfontType } from './Iconfont';
import { isText, Label } from './Label';
import { Text } from './Text';
import { TouchableOpacity } from './TouchableOpacity';
import { FixedTextScale } from './textScale';

export interface NavBarProps {
  /** A text becomes the centred title; anything else takes its place. */
  children?: ReactNode;
  mode?: 'light' | 'dark';
  iconName?: IconfontType;
  leftContent?: ReactNode;
  rightContent?: ReactNode;
  onLeftClick?: () => unknown;
  style?: StyleProp<ViewStyle>;
  navbarStyle?: StyleProp<ViewStyle>;
}

/** A bar with a way back, a title and room at its right. The screen around it keeps clear of the status bar. */
export function NavBar({
  children,
  mode = 'light',
  iconName = 'ic-back',
  leftContent,
  rightContent,
  onLeftClick,
  style,
  navbarStyle,
}: NavBarProps) {
  const textStyle = mode === 'dark' ? navBarStyles.darkText : navBarStyles.lightText;
  return (
    <FixedTextScale>
      <View style={[navBarStyles.navbar, mode === 'dark' && navBarStyles.dark, style]}>
        <TouchableOpacity
          style={[navBarStyles.navbarLeft, navbarStyle]}
          onPress={onLeftClick}
          accessibilityLabel="返回"
          testID="nav-back"
        >
          <View style={navBarStyles.navbarLeftContent}>
            <Iconfont type={iconName} size={20} color={colors.ink} />
            <Label style={[navBarStyles.navbarLeftText, textStyle]}>{leftContent}</Label>
          </View>
        </TouchableOpacity>
        {isText(children) ? (
          <View
            style={[navBarStyles.navbarTitle, !leftContent && !rightContent && navBarStyles.navbarTitleAlone]}
          >
            <Text style={[navBarStyles.navbarTitleText, textStyle]}>{children}</Text>
          </View>
        ) : (
          children
        )}
        <View style={navBarStyles.navbarRight}>
          <Label style={[navBarStyles.navbarRightText, textStyle]}>{rightContent}</Label>
        </View>
      </View>
    </FixedTextScale>
  );
}

/** The bar's looks, also for hand-made headers. */
export const navBarStyles = createStyles({
  navbar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 45,
    backgroundColor: colors.white,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  dark: { backgroundColor: colors.accent },
  navbarLeft: { flex: 1, height: 44, justifyContent: 'center', paddingLeft: space.sm },
  navbarLeftContent: { flexDirection: 'row', alignItems: 'center' },
  navbarLeftText: { ...font.small, marginLeft: 5 },
  navbarTitle: { maxWidth: '50%' },
  /** Long names have room where nothing stands beside them. */
  navbarTitleAlone: { maxWidth: '70%' },
  navbarTitleText: { ...font.headline, lineHeight: 24 },
  navbarRight: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', paddingRight: space.md },
  navbarRightText: { fontSize: 16 },
  lightText: { color: colors.ink },
  darkText: { color: colors.white },
});
