import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromScreenReader } from './accessibility';
import { useHighest } from './layers';

/** The screens. While something lies over them a screen reader doesn't read them. */
export const BehindOverlays = ({ children }: { children: ReactNode }) => (
  <View style={styles.screens} collapsable={false} {...hiddenFromScreenReader(useHighest() !== undefined)}>
    {children}
  </View>
);

const styles = StyleSheet.create({ screens: { flex: 1 } });
