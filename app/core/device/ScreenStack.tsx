import { PopupInfo } from 'app/core/globals';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ScreenStackItem, ScreenStack as SystemStack } from 'react-native-screens';

/** Timeout for transitions, because an interrupted one never reports its end. */
const TRANSITION_TIMEOUT_MS = 600;

function startTransition() {
  PopupInfo.set(true);
  setTimeout(endTransition, TRANSITION_TIMEOUT_MS);
}
const endTransition = () => PopupInfo.set(false);

/** The stack of open screens, with the platform's transitions. */
export const ScreenStack = ({ children }: { children: ReactNode }) => (
  <SystemStack style={styles.stack}>{children}</SystemStack>
);

interface StackedScreenProps {
  id: string;
  isCovered: boolean;
  children: ReactNode;
}

export const StackedScreen = ({ id, isCovered, children }: StackedScreenProps) => (
  <ScreenStackItem
    screenId={id}
    activityState={2}
    style={StyleSheet.absoluteFill}
    aria-hidden={isCovered}
    stackAnimation="slide_from_right"
    replaceAnimation="push"
    headerConfig={{ hidden: true }}
    // The app handles the back key itself.
    gestureEnabled={false}
    nativeBackButtonDismissalEnabled={false}
    onWillAppear={startTransition}
    onWillDisappear={startTransition}
    onAppear={endTransition}
    onDisappear={endTransition}
  >
    {children}
  </ScreenStackItem>
);

const styles = StyleSheet.create({ stack: { flex: 1 } });
