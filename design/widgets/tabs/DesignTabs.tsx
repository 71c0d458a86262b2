import { createStyles } from 'app/components/style/createStyles';
import { getWindowHeight } from 'app/components/style/window';
import { useDesignInputs } from 'design/DesignContext';
import { NestedDesignView } from 'design/NestedDesignView';
import type { WidgetProps } from 'design/records';
import { GrowthContext } from 'design/useGrowth';
import { useContext, useRef } from 'react';
import { View } from 'react-native';
import { type TabsRecord, useActiveTab } from './ActiveTabs';
import { STRIP_HEIGHT, TabsBar } from './TabsBar';

/** Pages out of view don't grow. */
const rest = () => () => {};

/** A strip of tabs, each with a designed page of its own. A page is loaded when its tab is first chosen, and stays. */
export default function DesignTabs({ designContext }: WidgetProps<TabsRecord>) {
  const { key, content } = designContext;
  const { items = [] } = content?.data ?? {};
  const { pageRoute, scrollToKey } = useDesignInputs();
  const { activeTab } = useActiveTab(key);
  const grow = useContext(GrowthContext);
  const visited = useRef(new Set<number>()).current;
  visited.add(activeTab);
  if (items.length === 0) return null;
  return (
    <View>
      <TabsBar designContext={designContext} />
      <View style={{ minHeight: getWindowHeight() - 2 * STRIP_HEIGHT }}>
        {items.map(
          ({ id }, index) =>
            visited.has(index) && (
              <View key={id} style={index !== activeTab && styles.hidden}>
                <GrowthContext.Provider value={index === activeTab ? grow : rest}>
                  <NestedDesignView
                    pageId={id}
                    pageRoute={pageRoute}
                    scrollOffsetTop={STRIP_HEIGHT}
                    scrollToKey={(_, offset) => scrollToKey(key, offset)}
                  />
                </GrowthContext.Provider>
              </View>
            ),
        )}
      </View>
    </View>
  );
}

const styles = createStyles({ hidden: { display: 'none' } });
