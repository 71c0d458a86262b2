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
/** For pages in hidden tabs, which neither render more widgets nor unmount those far from the visible area. */
const inactivePageScroll = { addInnerPage: doNothing, onScrolled: doNothing };

/**
 * Tabs that each show another campaign page. A page is loaded when its tab is first selected, and then stays mounted.
 */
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
              // Prevent Android's view flattening, as `TabPage` does. `TabPage` can't be used here, because the
              // enclosing page needs the height of the content.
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
