import { createStyles } from 'app/components/style/createStyles';
import { placeOfTab } from 'cms/placeOfTab';
import type { DesignWidgetRecord, WidgetProps } from 'cms/records';
import { getStyleV2 } from 'cms/styles';
import { useState } from 'react';
import { View } from 'react-native';
import { Cover } from './Cover';
import { PictureTabs } from './PictureTabs';
import type { RichTabsContent } from './records';
import { TabContent } from './TabContent';

const BOX = ['padding', 'backgroundColor', 'borderRadius'];
const PLACE = ['position', 'padding'];

/** Tabs of pictures in one or two rows, with goods or a picture of links under them. */
export default function DesignRichTabs({ designContext }: WidgetProps<DesignWidgetRecord<RichTabsContent>>) {
  const { items = [], containerStyle, coverStyle, ...looks } = designContext.content?.data ?? {};
  const [chosen, setChosen] = useState<{ first?: string; second?: string }>({});
  const first = placeOfTab(items, ({ key }) => key === chosen.first);
  const tab = items[first];
  if (!tab) return null;
  const children = tab.children ?? [];
  const second = placeOfTab(children, ({ key }) => key === chosen.second);
  const shown = children[second] ?? tab;
  return (
    <View style={getStyleV2(containerStyle, [['margin', 'padding']])}>
      <View style={[styles.box, getStyleV2(containerStyle, BOX)]}>
        <Cover cover={coverStyle} />
        <View style={getStyleV2(looks.tabContainerStyle, PLACE)}>
          <PictureTabs
            tabs={items}
            active={first}
            look={looks.tabListStyle}
            onChange={({ key }) => setChosen({ first: key })}
          />
          {children.length > 0 && (
            <PictureTabs
              tabs={children}
              active={second}
              look={looks.tabSubListStyle}
              onChange={({ key }) => setChosen({ first: tab.key, second: key })}
            />
          )}
        </View>
        <View style={getStyleV2(looks.tabContentStyle, PLACE)}>
          <TabContent tab={shown} goodsStyle={looks.goodsStyle} hotAreaStyle={looks.hotAreaStyle} />
        </View>
      </View>
    </View>
  );
}

const styles = createStyles({ box: { overflow: 'hidden' } });
