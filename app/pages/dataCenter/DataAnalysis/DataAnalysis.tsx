import { Screen } from 'app/components/screen/Screen';
import { CustomTabBar } from 'app/components/tabs/CustomTabBar';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useState } from 'react';
import { ItemAnalysisTab } from './ItemAnalysisTab';
import { TradeAnalysisTab } from './TradeAnalysisTab';
import { VisitAnalysisTab } from './VisitAnalysisTab';

export interface Params {
  /** The tab to open first. */
  activeTab?: string;
}

const tabs = [
  { title: '交易', key: 'trade', Tab: TradeAnalysisTab },
  { title: '商品', key: 'item', Tab: ItemAnalysisTab },
  { title: '流量', key: 'visit', Tab: VisitAnalysisTab },
];

/** Today's sales, best-selling items and visitors. */
export default function DataAnalysis({ params: { activeTab } }: ScreenProps<Params>) {
  const [active, setActive] = useState(() =>
    Math.max(
      0,
      tabs.findIndex(({ key }) => key === activeTab),
    ),
  );
  const { Tab } = tabs[active];
  return (
    <Screen headerTitle="数据分析">
      <CustomTabBar tabs={tabs} activeTab={active} onTabClick={(_, index) => setActive(index)} />
      <Tab />
    </Screen>
  );
}
