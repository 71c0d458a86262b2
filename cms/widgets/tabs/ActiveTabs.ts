import { findTabIndex } from 'cms/findTabIndex';
import type { DesignWidgetRecord } from 'cms/records';
import { createContext, useContext } from 'react';

export interface TabsRecord
  extends DesignWidgetRecord<{ items?: { name: string; id: number }[]; floatTop?: boolean }> {
  hasUnderline?: boolean;
}

export const isTabs = (record: DesignWidgetRecord): record is TabsRecord => record.component === 'tabs';

interface ActiveTabs {
  /** The page of the active tab by the key of its widget. */
  active: Record<string, number>;
  setActiveTab: (key: string, pageId: number) => void;
}

/** The strip in the page and the copy that sticks to its top show the same tab. */
export const ActiveTabsContext = createContext<ActiveTabs>({ active: {}, setActiveTab: () => {} });

export function useActiveTab({ key, content }: TabsRecord) {
  const { active, setActiveTab } = useContext(ActiveTabsContext);
  const { items = [] } = content?.data ?? {};
  const activeTab = findTabIndex(items, ({ id }) => id === active[key]);
  return { items, activeTab, choose: (index: number) => setActiveTab(key, items[index].id) };
}
