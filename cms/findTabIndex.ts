/** Where a tab stands: the first place until one is chosen, and when the operators have taken that away. */
export const findTabIndex = <Tab>(tabs: readonly Tab[], isChosen: (tab: Tab) => boolean): number =>
  Math.max(0, tabs.findIndex(isChosen));
