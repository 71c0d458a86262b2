import type { Ref } from 'react';

export interface Scrollable {
  getScrollableNode: () => unknown;
}

/**
 * Lets users scroll with the keyboard: pass the returned ref to a scroll view or list. Returns the same ref here,
 * because only browsers need this.
 */
export const useKeyboardScrolling = <View extends Scrollable>(ref?: Ref<View>) => ref;
