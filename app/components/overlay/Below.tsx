import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHighest } from './layers';
import { outOfReach } from './reach';

/** The screens. While something lies over them a screen reader doesn't read them. */
export const Below = ({ children }: { children: ReactNode }) => (
  <View style={styles.screens} collapsable={false} {...outOfReach(useHighest() !== undefined)}>
    {children}
  </View>
);

const styles = StyleSheet.create({ screens: { flex: 1 } });
