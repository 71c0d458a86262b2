/*
 * Holds which tab is chosen in each row and hands the matching record down for display. Keys in
 * the state are turned into indexes on every render; the indexes mark the active tabs and pick the
 * record for `TabContent`. Presses come back through `onChange` and replace the state.
 */
import { createStyles } from 'app/components/style/createStyles';
import { findTabIndex } from 'cms/findTabIndex';
import type { DesignWidgetRecord, WidgetProps } from 'cms/records';
import { getStyleV2 } from 'cms/styles';
import { useState } from 'react';
import { View } from 'react-native';
import { ImageTabs } from './ImageTabs';
import type { RichTabsContent } from './records';
import { TabContent } from './TabContent';
import { TabsCover } from './TabsCover';

const BOX_STYLES = ['padding', 'backgroundColor', 'borderRadius'];
const POSITION_STYLES = ['position', 'padding'];

/** Tabs made of images, in one or two rows. Each shows products, or an image with linked areas. */
export default function DesignRichTabs({ designContext }: WidgetProps<DesignWidgetRecord<RichTabsContent>>) {
  const { items = [], containerStyle, coverStyle, ...tabStyles } = designContext.content?.data ?? {};
  // The keys of the chosen tabs. A press in the first row stores `first` alone, which drops the
  // choice in the second row. A press in the second row stores both keys, because `first` may
  // still be unset.
  const [selected, setSelected] = useState<{ first?: string; second?: string }>({});
  const first = findTabIndex(items, ({ key }) => key === selected.first);
  const tab = items[first];
  // Covers an empty list, where no index yields a tab.
  if (!tab) return null;
  const children = tab.children ?? [];
  const second = findTabIndex(children, ({ key }) => key === selected.second);
  // With children, the chosen child supplies the content. Without them `children[second]` is
  // undefined and the tab's own content is shown.
  const activeTab = children[second] ?? tab;
  return (
    <View style={getStyleV2(containerStyle, [['margin', 'padding']])}>
      <View style={[styles.box, getStyleV2(containerStyle, BOX_STYLES)]}>
        <TabsCover cover={coverStyle} />
        <View style={getStyleV2(tabStyles.tabContainerStyle, POSITION_STYLES)}>
          <ImageTabs
            tabs={items}
            active={first}
            tabStyle={tabStyles.tabListStyle}
            onChange={({ key }) => setSelected({ first: key })}
          />
          {children.length > 0 && (
            <ImageTabs
              tabs={children}
              active={second}
              tabStyle={tabStyles.tabSubListStyle}
              onChange={({ key }) => setSelected({ first: tab.key, second: key })}
            />
          )}
        </View>
        <View style={getStyleV2(tabStyles.tabContentStyle, POSITION_STYLES)}>
          <TabContent
            tab={activeTab}
            goodsStyle={tabStyles.goodsStyle}
            hotAreaStyle={tabStyles.hotAreaStyle}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * Cuts the content off at the rounded corners of the box.
 */
const styles = createStyles({ box: { overflow: 'hidden' } });
