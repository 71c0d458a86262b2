import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** The stack of open screens, without transitions. */
export const ScreenStack = ({ children }: { children: ReactNode }) => (
  <View style={styles.stack}>{children}</View>
);

export const StackedScreen = ({ children }: { id: string; isCovered: boolean; children: ReactNode }) => (
  <View style={styles.screen}>{children}</View>
);

const styles = StyleSheet.create({
  stack: { flex: 1 },
  screen: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
});
