/** Returns the index of the selected tab, or 0 if none is selected or the operators have removed it. */
export const findTabIndex = <Tab>(tabs: readonly Tab[], isSelected: (tab: Tab) => boolean): number =>
  Math.max(0, tabs.findIndex(isSelected));
