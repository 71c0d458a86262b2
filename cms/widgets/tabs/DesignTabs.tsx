import { createStyles } from 'app/components/style/createStyles';
import { getWindowHeight } from 'app/components/style/windowSize';
import { DesignView } from 'cms/DesignView';
import type { WidgetProps } from 'cms/records';
import { PageScrollContext } from 'cms/usePageScroll';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { useContext, useRef } from 'react';
import { View } from 'react-native';
import { type TabsRecord, useActiveTab } from './ActiveTabs';
import { TABS_BAR_HEIGHT, TabsBar } from './TabsBar';

const doNothing = () => () => {};
/** Pages out of view neither grow nor look where they are. */
const inactivePageScroll = { addInnerPage: doNothing, onScrolled: doNothing };

/** A strip of tabs, each with a designed page of its own. A page is loaded when its tab is first chosen, and stays. */
export default function DesignTabs({ designContext }: WidgetProps<TabsRecord>) {
  const { key } = designContext;
  const { pageRoute, scrollToKey } = useWidgetHost();
  const { items, activeTab } = useActiveTab(designContext);
  const pageScroll = useContext(PageScrollContext);
  const visited = useRef(new Set<number>()).current;
  if (items.length === 0) return null;
  visited.add(items[activeTab].id);
  return (
    <View>
      <TabsBar designContext={designContext} />
      <View style={{ minHeight: getWindowHeight() - 2 * TABS_BAR_HEIGHT }}>
        {items.map(
          ({ id }, index) =>
            visited.has(id) && (
              // Kept together as a `TabPage` is; the page around goes by its height.
              <View key={id} collapsable={false} style={index !== activeTab && styles.hidden}>
                <PageScrollContext.Provider value={index === activeTab ? pageScroll : inactivePageScroll}>
                  <DesignView
                    showProgress
                    pageId={id}
                    pageRoute={pageRoute}
                    scrollOffsetTop={TABS_BAR_HEIGHT}
                    scrollToKey={(_, offset) => scrollToKey(key, offset)}
                  />
                </PageScrollContext.Provider>
              </View>
            ),
        )}
      </View>
    </View>
  );
}

const styles = createStyles({ hidden: { display: 'none' } });
