import { ScreenStack, StackedScreen } from 'app/core/device/ScreenStack';
import { coveredScreenStyle } from 'app/core/navigation/hiddenStyles';
import { isLoginScreen } from 'app/core/navigation/pageRegistry';
import type { StackRoute } from 'app/core/navigation/state';
import { getAccountVersion } from 'app/core/store/effectOrigin';
import { useAppState } from 'app/core/store/hooks';
import type { RouteName } from 'app/pages';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScreenFrame } from './ScreenFrame';

/**
 * Routes that users may open over and over, for example by going from an item to the cart and on to the next item. They
 * contain no text that the user has typed, so they can be unmounted and mounted again.
 */
const ENDLESS: RouteName[] = ['Item', 'ItemCart', 'DesignPage'];

/** How many screens at the top of the stack always stay mounted, so that they are unchanged when the user goes back. */
const MOUNTED_SCREENS = 10;

/** Renders the navigation stack. */
export function AppNavigator() {
  const routes = useAppState(({ router }) => router.routes);
  const currentKey = useAppState(({ router }) => router.currentRouteKey);
  return (
    <ScreenStack>
      {routes.map((route, index) => {
        const isCovered = route.key !== currentKey;
        const isUnmounted = index < routes.length - MOUNTED_SCREENS && ENDLESS.includes(route.routeName);
        return (
          <StackedScreen key={route.key} id={route.key} isCovered={isCovered}>
            {!isUnmounted && <StackScreen route={route} covered={isCovered} />}
          </StackedScreen>
        );
      })}
    </ScreenStack>
  );
}

const StackScreen = memo(function StackScreen({
  route,
  covered: isCovered,
}: {
  route: StackRoute;
  covered: boolean;
}) {
  const account = useAppState(getAccountVersion);
  const { key, routeName, params } = route;
  // Remount the screen when the account changes, so that it doesn't show the previous user's data.
  const accountKey = isLoginScreen(routeName) ? undefined : account;
  return (
    <View style={[styles.screen, isCovered && coveredScreenStyle]}>
      <ScreenFrame
        key={accountKey}
        routeKey={key}
        routeName={routeName}
        params={params}
        isCovered={isCovered}
      />
    </View>
  );
});

const styles = StyleSheet.create({ screen: { flex: 1 } });
