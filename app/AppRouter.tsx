import { AppNavigator } from 'app/shell/navigation/AppNavigator';
import { TransitionTouchBlocker } from 'app/shell/navigation/TransitionTouchBlocker';
import { useEffect } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { initialWindowMetrics, type Metrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { alert } from './components/dialog/alertDialog';
import { TextScaleProvider } from './components/kit/textScale';
import { BehindOverlays } from './components/overlay/BehindOverlays';
import { handleBackKey } from './components/overlay/layers';
import { Overlays } from './components/overlay/Overlays';
import { AppDownloadBanner } from './components/screen/AppDownloadBanner';
import { colors } from './components/style/theme';
import { AppStatusBar } from './core/device/AppStatusBar';
import { exitApp, onBackKey } from './core/device/backKey';
import { deviceId } from './core/device/deviceId';
import { getNavigationBackHandle } from './core/navigation/backHandlers';
import { NavigationContext } from './core/navigation/NavigationContext';
import type { Navigation } from './core/navigation/navigation';
import { getCurrentScreen, type NavigationState } from './core/navigation/state';
import { useDispatch, useStore } from './core/store/hooks';
import { recordTouch } from './core/tap';
import { restoreRegion } from './session';

/** The root of the UI: the screens, and above them sheets, dialogs and toasts. */
export function AppRouter({ navigation }: { navigation: Navigation }) {
  const dispatch = useDispatch();
  const { getState } = useStore();

  useEffect(() => {
    void restoreRegion(dispatch);
    void deviceId();
  }, [dispatch]);
  useEffect(
    () => onBackKey(() => handleBackKey() || handleScreenBackKey(getState().router, navigation)),
    [getState, navigation],
  );

  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics ?? getFallbackMetrics()}>
      <NavigationContext.Provider value={navigation}>
        <AppStatusBar />
        <TextScaleProvider>
          <View style={styles.root} onStartShouldSetResponderCapture={observeTouch}>
            <BehindOverlays>
              <AppDownloadBanner />
              <AppNavigator />
              <TransitionTouchBlocker />
            </BehindOverlays>
            <Overlays />
          </View>
        </TextScaleProvider>
      </NavigationContext.Provider>
    </SafeAreaProvider>
  );
}

/** Records every touch without handling it, so that the touched component still receives it. */
function observeTouch() {
  recordTouch();
  return false;
}

/** Fallback for browsers, because `SafeAreaProvider` renders nothing until it has measured the window. */
const getFallbackMetrics = (): Metrics => ({
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
});

function handleScreenBackKey(router: NavigationState, navigation: Navigation) {
  const { routeName, key } = getCurrentScreen(router);
  if (routeName === 'Login') return;
  if (routeName === 'Home') {
    alert('退出', '确定退出应用么?', [{ text: '取消' }, { text: '确定', type: 'warning', onPress: exitApp }]);
    return;
  }
  (getNavigationBackHandle(key) ?? navigation.goBack)();
}

const styles = StyleSheet.create({ root: { flex: 1, backgroundColor: colors.background } });
