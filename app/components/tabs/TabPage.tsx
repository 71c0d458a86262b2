import { hiddenTabStyle } from 'app/core/navigation/hiddenStyles';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** What belongs to a tab, in the same place as that of the others. Out of sight it keeps its state. */
export const TabPage = ({ isActive, children }: { isActive: boolean; children: ReactNode }) => (
  <View
    style={[StyleSheet.absoluteFill, !isActive && hiddenTabStyle]}
    pointerEvents={isActive ? 'auto' : 'none'}
    aria-hidden={!isActive}
    // Otherwise Android takes apart what is in it, and puts it together anew, at each change of tabs.
    collapsable={false}
  >
    {children}
  </View>
);
