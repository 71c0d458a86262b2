/*
 * Lays out a user page as a fixed background and navigation bar with a scrolling column between
 * them and the bottom edge. The scroll position feeds an animated value, from which the bar's
 * title gets its opacity. The user's name is always rendered, while the card and the page's own
 * children wait until the first load of the account has settled. The card is added only for users
 * who are logged in.
 */
import { RefreshControl } from 'app/components/kit/RefreshControl';
import { ScrollView } from 'app/components/kit/ScrollView';
import { AfterLoading } from 'app/components/loading/AfterLoading';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { useAppState, useLoading } from 'app/core/store/hooks';
import { type ReactNode, useRef } from 'react';
import { Animated, PixelRatio, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { UserHeaderBackground } from './UserHeaderBackground';
import { UserHeaderBaseInfo } from './UserHeaderBaseInfo';
import { UserHeaderBlackCard } from './UserHeaderBlackCard';
import { UserHeaderNavbar } from './UserHeaderNavbar';

interface UserPageProps {
  /** Fades in when the user's name has scrolled out of view. */
  title?: string;
  showGoBack?: boolean;
  showSettings?: boolean;
  showPointsMallOnly?: boolean;
  /** Disables the header's link to the promoter benefits. Set this on the screen that the link opens. */
  disableRetailerClick?: boolean;
  /** Enables pull-to-refresh. */
  onRefresh?: () => Promise<unknown>;
  children: ReactNode;
}

/**
 * Layout of the Me tab and of screens about the user's membership. It has the user's name at the top and extends behind
 * the status bar.
 */
export function UserPage({
  showPointsMallOnly,
  disableRetailerClick,
  onRefresh,
  children,
  ...bar
}: UserPageProps) {
  const { bottom } = useSafeAreaInsets();
  const isLogin = useAppState(({ user }) => user.isLogin);
  // True until the login is known and, for a logged-in user, until the roles are built. The
  // placeholder needs this and a running request, so a later refresh keeps the content on screen,
  // and a failed load shows the content instead of waiting forever.
  const isUnknown = useAppState(
    ({ user }) => user.authStatus === 'unknown' || (user.isLogin && !user.isBuildState),
  );
  const isLoading = useLoading('user/isLogin', 'user/getUserLevel', 'user/getUserInfo');
  // The ref keeps one value for the life of the page. Scrolling changes it through `setValue`,
  // without React state and so without rendering the page again.
  const offset = useRef(new Animated.Value(0)).current;
  // The background comes first so that everything else is drawn over it. The bottom inset is added
  // only on pages with a back button.
  return (
    <View style={styles.page}>
      <UserHeaderBackground />
      <UserHeaderNavbar {...bar} titleOpacity={offset.interpolate(fade)} />
      <ScrollView
        style={styles.scroller}
        contentContainerStyle={styles.all}
        refreshControl={onRefresh && <RefreshControl onRefresh={onRefresh} color={colors.white} />}
        onScroll={({ nativeEvent }) => offset.setValue(nativeEvent.contentOffset.y)}
      >
        <UserHeaderBaseInfo />
        <AfterLoading isLoading={isUnknown && isLoading} placeholderStyle={styles.content}>
          {isLogin && <UserHeaderBlackCard {...{ showPointsMallOnly, disableRetailerClick }} />}
          <View style={[styles.content, { paddingBottom: space.lg + (bar.showGoBack ? bottom : 0) }]}>
            {children}
          </View>
        </AfterLoading>
      </ScrollView>
    </View>
  );
}

/**
 * The fade is defined in physical pixels and divided into layout units. At a ratio of 2 it runs
 * from 50 to 120, so an offset of 85 gives an opacity of 0.5. Clamping keeps the title hidden when
 * the page is pulled down past its top.
 */
const ratio = PixelRatio.get();
const fade: Animated.InterpolationConfigType = {
  inputRange: [100 / ratio, 240 / ratio],
  outputRange: [0, 1],
  extrapolate: 'clamp',
};

/**
 * `flexGrow` on both `all` and `content` stretches a short page to the bottom, so its own
 * background covers the lower part of the gradient.
 */
const styles = createStyles({
  page: { flex: 1, backgroundColor: colors.background },
  scroller: { flex: 1 },
  all: { flexGrow: 1 },
  content: { flexGrow: 1, paddingTop: space.sm, backgroundColor: colors.background },
});
