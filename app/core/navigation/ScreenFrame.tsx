import { DrawFailure } from 'app/components/DrawFailure';
import { createStyles } from 'app/components/style/createStyles';
import { theme } from 'app/components/style/theme';
import { createCoveredStore } from 'app/core/store/coveredStore';
import { useStore } from 'app/core/store/hooks';
import { StoreProvider } from 'app/core/store/StoreProvider';
import { pages, type RouteName } from 'app/pages';
import { Component, type ReactNode, useLayoutEffect, useMemo, useState } from 'react';
import { KeyboardAvoidingView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  CoveredContext,
  NavigationContext,
  RouteKeyContext,
  useIsCovered,
  useNavigation,
} from './NavigationContext';
import { createNavigation } from './navigation';
import type { Screen } from './page';
import { isTabKey } from './state';

interface ScreenFrameProps {
  routeKey: string;
  routeName: RouteName;
  params: object;
  covered: boolean;
}

/**
 * What surrounds every screen: it gives the screen its navigation and parameters, keeps it clear of the system's bars and
 * the keyboard, lets it rest while it is covered and catches what fails to draw.
 */
export function ScreenFrame({ routeKey, routeName, params, covered }: ScreenFrameProps) {
  const store = useStore();
  const [screenStore] = useState(() => createCoveredStore(store));
  useLayoutEffect(() => screenStore.setCovered(covered), [screenStore, covered]);

  // A tab is out of sight too when a screen lies over all tabs.
  const isFrameCovered = useIsCovered();
  const { dispatch } = useNavigation();
  const navigation = useMemo(() => createNavigation(dispatch, routeKey), [dispatch, routeKey]);
  const { options, load } = pages[routeName];
  const Screen = useMemo(() => load() as Screen<object>, [load]);
  const { top, bottom } = useSafeAreaInsets();
  const clear = { paddingTop: top, paddingBottom: isTabKey(routeName) ? 0 : bottom };

  return (
    <StoreProvider store={screenStore}>
      <NavigationContext.Provider value={navigation}>
        <RouteKeyContext.Provider value={routeKey}>
          <View style={[styles.frame, !options.fullBleed && clear]}>
            <KeyboardAvoidingView behavior="padding" enabled={!covered} style={styles.aboveKeyboard}>
              <FailureGuard routeName={routeName}>
                <CoveredContext.Provider value={covered || isFrameCovered}>
                  <Screen navigation={navigation} params={params} routeKey={routeKey} />
                </CoveredContext.Provider>
              </FailureGuard>
            </KeyboardAvoidingView>
          </View>
        </RouteKeyContext.Provider>
      </NavigationContext.Provider>
    </StoreProvider>
  );
}

class FailureGuard extends Component<{ routeName: string; children: ReactNode }, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(failure: Error) {
    console.error(`${this.props.routeName} failed to draw`, failure);
  }

  override render() {
    return this.state.failed ? (
      <DrawFailure onRetry={() => this.setState({ failed: false })} />
    ) : (
      this.props.children
    );
  }
}

const styles = createStyles({
  frame: { flex: 1, backgroundColor: theme.white },
  aboveKeyboard: { flex: 1 },
});
