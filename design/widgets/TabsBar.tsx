import type { DesignWidgetRecord, WidgetProps } from '../records';

export interface TabsRecord
  extends DesignWidgetRecord<{ items?: { name: string; id: number }[]; floatTop?: boolean }> {
  hasUnderline?: boolean;
  scrollPosition?: string;
}

interface TabsBarProps extends WidgetProps<TabsRecord> {
  /** The copy that stands in for the strip once the page is scrolled past it. */
  tabsType?: 'ceiling';
}

export const TabsBar = (_: TabsBarProps) => null;
