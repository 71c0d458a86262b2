import { findTabIndex } from 'cms/findTabIndex';
import type { DesignWidgetRecord } from 'cms/records';
import { createContext, useContext } from 'react';

export interface TabsRecord
  extends DesignWidgetRecord<{ items?: { name: string; id: number }[]; floatTop?: boolean }> {
  hasUnderline?: boolean;
}

export const isTabs = (record: DesignWidgetRecord): record is TabsRecord => record.component === 'tabs';

interface ActiveTabs {
  /** The ID of the page in the active tab, by the key of the tabs widget. */
  active: Record<string, number>;
  setActiveTab: (key: string, pageId: number) => void;
}

/** Shares the active tab between the tab strip on the page and its sticky copy. */
export const ActiveTabsContext = createContext<ActiveTabs>({ active: {}, setActiveTab: () => {} });

export function useActiveTab({ key, content }: TabsRecord) {
  const { active, setActiveTab } = useContext(ActiveTabsContext);
  const { items = [] } = content?.data ?? {};
  const activeTab = findTabIndex(items, ({ id }) => id === active[key]);
  return { items, activeTab, selectTab: (index: number) => setActiveTab(key, items[index].id) };
}
