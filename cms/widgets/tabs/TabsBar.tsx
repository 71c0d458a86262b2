import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { CustomTabBar } from 'app/components/tabs/CustomTabBar';
import { type TabsRecord, useActiveTab } from './ActiveTabs';

export const TABS_BAR_HEIGHT = 30;

/** The tab strip of a tabs widget. */
export function TabsBar({ designContext }: { designContext: TabsRecord }) {
  const { hasUnderline = false } = designContext;
  const { items, activeTab, selectTab } = useActiveTab(designContext);
  if (items.length === 0) return null;
  return (
    <CustomTabBar
      autoWidth
      tabs={items.map(({ id, name }) => ({
        key: id,
        title: name,
        color: hasUnderline ? colors.accent : 'transparent',
      }))}
      activeTab={activeTab}
      onTabClick={(_, index) => selectTab(index)}
      style={styles.strip}
      tabStyle={styles.tab}
      textStyle={styles.label}
      activeTextStyle={styles.activeLabel}
    />
  );
}

const styles = createStyles({
  strip: { borderBottomWidth: 0 },
  tab: { minHeight: TABS_BAR_HEIGHT, height: TABS_BAR_HEIGHT },
  label: { ...font.body, color: colors.inkFaint },
  activeLabel: { fontWeight: '500', color: colors.ink },
});
