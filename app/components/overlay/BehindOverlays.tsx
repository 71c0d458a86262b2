import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { hideFromScreenReader } from './accessibility';
import { useTopLayer } from './layers';

/** Contains the screens. While an overlay is open, screen readers skip them. */
export const BehindOverlays = ({ children }: { children: ReactNode }) => (
  <View style={styles.screens} collapsable={false} {...hideFromScreenReader(useTopLayer() !== undefined)}>
    {children}
  </View>
);

const styles = StyleSheet.create({ screens: { flex: 1 } });
