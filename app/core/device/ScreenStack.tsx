import { PopupInfo } from 'app/core/valueHolders';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ScreenStackItem, ScreenStack as SystemStack } from 'react-native-screens';

/** Longer than any transition: an interrupted one never reports its end. */
const TRANSITION_MS = 600;

function startMoving() {
  PopupInfo.set(true);
  setTimeout(stopMoving, TRANSITION_MS);
}
const stopMoving = () => PopupInfo.set(false);

/** The open screens, each over the one before; the system slides them in and out. */
export const ScreenStack = ({ children }: { children: ReactNode }) => (
  <SystemStack style={styles.stack}>{children}</SystemStack>
);

interface StackedScreenProps {
  id: string;
  covered: boolean;
  children: ReactNode;
}

export const StackedScreen = ({ id, covered, children }: StackedScreenProps) => (
  <ScreenStackItem
    screenId={id}
    activityState={2}
    style={StyleSheet.absoluteFill}
    aria-hidden={covered}
    stackAnimation="slide_from_right"
    replaceAnimation="push"
    headerConfig={{ hidden: true }}
    // The app answers the back key itself.
    gestureEnabled={false}
    nativeBackButtonDismissalEnabled={false}
    onWillAppear={startMoving}
    onWillDisappear={startMoving}
    onAppear={stopMoving}
    onDisappear={stopMoving}
  >
    {children}
  </ScreenStackItem>
);

const styles = StyleSheet.create({ stack: { flex: 1 } });
