import { Empty } from 'app/components/list/Empty';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { CustomTabBar } from 'app/components/tabs/CustomTabBar';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import { useAppState } from 'app/core/store/hooks';
import { findTabIndex } from 'cms/findTabIndex';
import type { DesignWidgetRecord, WidgetProps } from 'cms/records';
import { useState } from 'react';
import { View } from 'react-native';
import { RankedItem } from './RankedItem';

interface HotSellRecord extends DesignWidgetRecord {
  tabs?: { name: string; q: string }[];
  tabActiveColor?: string;
}

const ACTIVE = '#D59250';
const toColor = (text = ACTIVE) => (/^(#|rgb)/.test(text) ? text : `#${text}`);

/** Lists of bestsellers. Each tab is a search query. */
export default function DesignHotSell({ designContext }: WidgetProps<HotSellRecord>) {
  const { tabs = [], tabActiveColor } = designContext;
  const [selected, setSelected] = useState<string>();
  const active = findTabIndex(tabs, (tab) => tab.q === selected);
  const q = tabs[active]?.q;
  if (q === undefined) return null;
  return (
    <View>
      <CustomTabBar
        autoWidth
        tabs={tabs.map(({ name }) => ({ title: name, color: 'transparent' }))}
        activeTab={active}
        onTabClick={(_, index) => setSelected(tabs[index].q)}
        style={styles.strip}
        tabStyle={styles.tab}
        textStyle={font.aside}
        activeTabStyle={{ backgroundColor: toColor(tabActiveColor) }}
        activeTextStyle={styles.active}
      />
      <Ranking q={q} />
    </View>
  );
}

function Ranking({ q }: { q: string }) {
  const isLoaded = useAppState(({ hotSell }) => q in hotSell.itemCategoryMap);
  const request = useStoreRequest(
    { type: 'hotSell/getSearchResult', q },
    ({ hotSell }) => hotSell.itemCategoryMap[q],
    { enabled: !isLoaded },
  );
  return (
    <AsyncContent {...request} empty={<Empty button={false} />}>
      {(items) => items.map((item, index) => <RankedItem key={item.id} item={item} rank={index + 1} />)}
    </AsyncContent>
  );
}

const styles = createStyles({
  strip: { height: 50, borderBottomWidth: 0, backgroundColor: colors.white },
  tab: { height: 50, paddingHorizontal: 15 },
  active: { ...font.heading, color: colors.white },
});
