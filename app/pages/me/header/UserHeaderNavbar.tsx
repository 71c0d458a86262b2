/*
 * Draws the bar above a user page: a back or scan button on the left, settings and messages on the
 * right, and a title centered behind them. The caller chooses the buttons through props and drives
 * the title's opacity, while the unread dot follows the message count in the store. `BarButton`
 * gives the buttons the same size and touch area.
 */
import { Iconfont } from 'app/components/kit/Iconfont';
import { Svg, type SvgType } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { canScanCodes } from 'app/core/edition';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useOpenScanner } from './useOpenScanner';

interface UserHeaderNavbarProps {
  title?: string;
  /** The title fades in while the user scrolls. */
  titleOpacity?: Animated.AnimatedNode;
  /** Shows a back button instead of the scanner. */
  showGoBack?: boolean;
  /**
   * The settings button is left out unless this is set. The message button has no such switch.
   */
  showSettings?: boolean;
}

/** The navigation bar of a `UserPage`. */
export function UserHeaderNavbar({ title, titleOpacity, showGoBack, showSettings }: UserHeaderNavbarProps) {
  const { navigate, goBack } = useNavigation();
  const { top } = useSafeAreaInsets();
  // Called even when the back button replaces the scanner, because a hook can't depend on a
  // condition. The camera permission is requested only when the returned function runs.
  const scan = useOpenScanner();
  // `Number` accepts a count stored as text, such as "3". A missing count becomes `NaN`, which
  // isn't above 0, so no dot is shown.
  const hasUnread = useAppState(({ user }) => Number(user.unReadMsgNum) > 0);
  // The top margin keeps the bar clear of the status bar, which the page extends behind. The title
  // fills the whole bar so that it is centered whatever buttons are shown, and
  // `pointerEvents="none"` keeps it from taking their taps.
  return (
    <View style={[styles.bar, { marginTop: top }]}>
      <Animated.View
        style={[StyleSheet.absoluteFill, styles.middle, { opacity: titleOpacity }]}
        pointerEvents="none"
      >
        <Text style={styles.title}>{title}</Text>
      </Animated.View>
      {showGoBack ? (
        <BarButton label="返回" onPress={goBack}>
          <Iconfont type="ic-back" size={20} color={colors.white} />
        </BarButton>
      ) : (
        canScanCodes && <BarButton label="扫一扫" icon="saoyisao" onPress={scan} />
      )}
      <View style={styles.space} />
      {showSettings && <BarButton label="设置" icon="shezhi" onPress={() => navigate('UserSetting')} />}
      <BarButton label="消息" icon="xiaoxi" onPress={() => navigate('News')}>
        {hasUnread && <View style={styles.dot} />}
      </BarButton>
    </View>
  );
}

interface BarButtonProps {
  label: string;
  icon?: SvgType;
  onPress: () => unknown;
  /**
   * Drawn after the icon. The back button passes its own icon here and omits `icon`; the message
   * button uses both, to lay the dot over its icon.
   */
  children?: ReactNode;
}

const BarButton = ({ label, icon, onPress, children }: BarButtonProps) => (
  <TouchableOpacity style={styles.button} accessibilityLabel={label} onPress={onPress}>
    {icon && <Svg type={icon} width={22} height={22} newfill={colors.white} autoDetectFill />}
    {children}
  </TouchableOpacity>
);

/**
 * The 22 wide icon is centered in a 44 wide button, so its edges are 11 from the button's. The dot
 * starts at 9 and therefore overlaps the icon's upper right corner.
 */
const styles = createStyles({
  bar: { flexDirection: 'row', alignItems: 'center', height: 44 },
  middle: { alignItems: 'center', justifyContent: 'center' },
  title: { ...font.headline, color: colors.white },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  space: { flex: 1 },
  dot: {
    position: 'absolute',
    top: 9,
    right: 9,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: colors.red,
  },
});
