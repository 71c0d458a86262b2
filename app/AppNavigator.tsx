import {
  NavigationContainer,
  type NavigationContainerRefWithCurrent,
  useNavigationContainerRef,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { coveredScreen, presentation } from 'app/core/navigation/hidden';
import { isLoginScreen } from 'app/core/navigation/loginRoutes';
import { ScreenFrame } from 'app/core/navigation/ScreenFrame';
import type { StackRoute } from 'app/core/navigation/state';
import { getAccount } from 'app/core/store/account';
import { useAppState } from 'app/core/store/hooks';
import { PopupInfo } from 'app/core/valueHolders';
import { memo, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

const Stack = createNativeStackNavigator();

const shown = ({ key }: StackRoute) => ({ key, name: 'screen' });

/** Longer than any transition: an interrupted one never reports its end. */
const TRANSITION_MS = 600;

const screenListeners = {
  transitionStart() {
    PopupInfo.set(true);
    setTimeout(() => PopupInfo.set(false), TRANSITION_MS);
  },
  transitionEnd: () => PopupInfo.set(false),
};

/** Shows the stack of screens as the store has it. The library below gets no more than the routes' keys. */
export function AppNavigator() {
  const container = useNavigationContainerRef();
  const routes = useAppState(({ router }) => router.routes);
  const [initialState] = useState({ index: routes.length - 1, routes: routes.map(shown) });

  useLayoutEffect(() => {
    const root = container.isReady() ? container.getRootState() : undefined;
    if (!root) return;
    // The route objects that stay keep their screens mounted.
    const next = routes.map((route) => root.routes.find(({ key }) => key === route.key) ?? shown(route));
    const unchanged =
      next.length === root.routes.length && next.every((route, i) => route === root.routes[i]);
    if (!unchanged) container.resetRoot({ ...root, index: next.length - 1, routes: next } as typeof root);
  }, [container, routes]);

  return <Screens container={container} initialState={initialState} />;
}

interface ScreensProps {
  container: NavigationContainerRefWithCurrent<object>;
  initialState: { index: number; routes: ReturnType<typeof shown>[] };
}

/** Each screen reads its own route: the library draws again only when it gets other screens. */
const Screens = memo(function Screens({ container, initialState }: ScreensProps) {
  return (
    <NavigationContainer ref={container} initialState={initialState} documentTitle={{ enabled: false }}>
      <Stack.Navigator
        screenListeners={screenListeners}
        screenOptions={{
          headerShown: false,
          gestureEnabled: false,
          animation: 'slide_from_right',
          presentation,
        }}
      >
        <Stack.Screen name="screen" component={StackScreen} />
      </Stack.Navigator>
    </NavigationContainer>
  );
});

function StackScreen({ route: { key } }: { route: { key: string } }) {
  const route = useAppState(({ router }) => router.routes.find((other) => other.key === key));
  const covered = useAppState(({ router }) => router.currentRouteKey !== key);
  const account = useAppState(getAccount);
  // A screen that slides out is no longer in the store.
  const last = useRef({ route, account });
  if (route) last.current = { route, account };
  if (!last.current.route) return null;
  const { routeName, params } = last.current.route;
  // Another person gets a screen of their own, without what the former one left on it.
  const owner = isLoginScreen(routeName) ? undefined : last.current.account;
  return (
    <View style={[styles.screen, covered && coveredScreen]}>
      <ScreenFrame key={owner} routeKey={key} routeName={routeName} params={params} covered={covered} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
