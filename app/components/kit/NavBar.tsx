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
  /** Text is shown as the centered title. An element replaces the title. */
  children?: ReactNode;
  /** `dark` has white text on the accent color. By default `light`. */
  mode?: 'light' | 'dark';
  /** Icon of the button on the left. By default the back arrow. */
  iconName?: IconfontType;
  /** Text or an element after the icon on the left. */
  leftContent?: ReactNode;
  rightContent?: ReactNode;
  onLeftClick?: () => unknown;
  style?: StyleProp<ViewStyle>;
  navbarStyle?: StyleProp<ViewStyle>;
}

/**
 * A header with a back button, a title, and room for buttons on the right. It doesn't add space for the status bar,
 * because the screen around it does.
 */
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

/** The styles of the header, for custom ones that should look the same. */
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
  /** More room for long titles if there is nothing on either side. */
  navbarTitleAlone: { maxWidth: '70%' },
  navbarTitleText: { ...font.headline, lineHeight: 24 },
  navbarRight: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', paddingRight: space.md },
  navbarRightText: { fontSize: 16 },
  lightText: { color: colors.ink },
  darkText: { color: colors.white },
});
