import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { hideFromScreenReader } from './accessibility';
import { useTopLayer } from './layers';

/** The screens. While something lies over them a screen reader doesn't read them. */
export const BehindOverlays = ({ children }: { children: ReactNode }) => (
  <View style={styles.screens} collapsable={false} {...hideFromScreenReader(useTopLayer() !== undefined)}>
    {children}
  </View>
);

const styles = StyleSheet.create({ screens: { flex: 1 } });
