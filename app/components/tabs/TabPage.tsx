import { hiddenTabStyle } from 'app/core/navigation/hiddenStyles';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** The page of a tab. All pages are in the same place. Inactive ones are hidden, but keep their state. */
export const TabPage = ({ isActive, children }: { isActive: boolean; children: ReactNode }) => (
  <View
    style={[StyleSheet.absoluteFill, !isActive && hiddenTabStyle]}
    pointerEvents={isActive ? 'auto' : 'none'}
    aria-hidden={!isActive}
    // Prevents view flattening. Otherwise Android would detach and reattach all views of the page whenever the tab
    // changes.
    collapsable={false}
  >
    {children}
  </View>
);
