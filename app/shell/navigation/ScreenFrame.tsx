import { ErrorBoundary } from 'app/components/errors/ErrorBoundary';
import { KeyboardAvoider } from 'app/components/overlay/KeyboardAvoider';
import { hasOpenLayer } from 'app/components/overlay/layers';
import { PageNotFound } from 'app/components/screen/PageNotFound';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { hasMissingParams } from 'app/core/navigation/definePage';
import { NavigationContext, RouteKeyContext, useIsCovered } from 'app/core/navigation/NavigationContext';
import { createNavigation } from 'app/core/navigation/navigation';
import { isLoginScreen, pageRegistry } from 'app/core/navigation/pageRegistry';
import { ScreenFocusProvider } from 'app/core/navigation/ScreenFocusProvider';
import { isTabRoute } from 'app/core/navigation/state';
import { bindDispatchToAccount } from 'app/core/store/effectOrigin';
import { useStore } from 'app/core/store/hooks';
import { StoreProvider } from 'app/core/store/StoreProvider';
import { createScreenStore } from 'app/core/store/screenStore';
import type { RouteName } from 'app/pages/index';
import { memo, useLayoutEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LoadedScreen } from './LoadedScreen';
import { ScreenErrorFallback } from './ScreenErrorFallback';

interface ScreenFrameProps {
  routeKey: string;
  routeName: RouteName;
  params: object;
  isCovered: boolean;
}

/**
 * Wraps every screen. It provides the screen's navigation and params, keeps it clear of the system bars and the
 * keyboard, stops store updates while it is covered, and shows an error with a retry button if rendering fails.
 */
export const ScreenFrame = memo(function ScreenFrame({
  routeKey,
  routeName,
  params,
  isCovered,
}: ScreenFrameProps) {
  const store = useStore();
  const [screenStore] = useState(() => {
    // Login screens stay mounted when the account changes, so they must still be able to dispatch. All other screens
    // are remounted.
    const dispatch = isLoginScreen(routeName) ? store.dispatch : bindDispatchToAccount(store.dispatch);
    return createScreenStore({ ...store, dispatch });
  });
  useLayoutEffect(() => screenStore.setFrozen(isCovered), [screenStore, isCovered]);

  // Whether a screen covers the tabs, if this screen is a tab.
  const isFrameCovered = useIsCovered();
  const navigation = useMemo(() => createNavigation(store.dispatch, routeKey), [store, routeKey]);
  const isIncomplete = hasMissingParams(pageRegistry[routeName], params);
  const isFullBleed = pageRegistry[routeName].options.fullBleed && !isIncomplete;
  const { top, bottom } = useSafeAreaInsets();
  const clear = { paddingTop: top, paddingBottom: isTabRoute(routeName) ? 0 : bottom };

  return (
    <StoreProvider store={screenStore}>
      <NavigationContext.Provider value={navigation}>
        <RouteKeyContext.Provider value={routeKey}>
          <View style={[styles.frame, !isFullBleed && clear]}>
            <KeyboardAvoider
              shouldAvoid={() =>
                !isCovered && !isFrameCovered && routeName !== 'HomeNavigator' && !hasOpenLayer()
              }
              style={styles.aboveKeyboard}
            >
              <ErrorBoundary
                name={routeName}
                renderFallback={(retry) => <ScreenErrorFallback onRetry={retry} />}
              >
                <ScreenFocusProvider isCovered={isCovered || isFrameCovered}>
                  {isIncomplete ? (
                    <PageNotFound />
                  ) : (
                    <LoadedScreen
                      name={routeName}
                      navigation={navigation}
                      params={params}
                      routeKey={routeKey}
                    />
                  )}
                </ScreenFocusProvider>
              </ErrorBoundary>
            </KeyboardAvoider>
          </View>
        </RouteKeyContext.Provider>
      </NavigationContext.Provider>
    </StoreProvider>
  );
});

const styles = createStyles({
  frame: { flex: 1, backgroundColor: colors.white },
  aboveKeyboard: { flex: 1 },
});
