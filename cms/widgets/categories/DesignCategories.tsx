import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors, space } from 'app/components/style/theme';
import { TabPage } from 'app/components/tabs/TabPage';
import type { DesignWidgetRecord, WidgetProps } from 'cms/records';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { CategoryPanel, type TopCategory } from './CategoryPanel';

interface CategoriesRecord extends DesignWidgetRecord {
  categories?: TopCategory[];
  /** Height of the banners in a window 375 wide. */
  height?: number;
}

const TAB_HEIGHT = 50;
/** How many tabs to show above the selected one, so that the user sees its neighbors. */
const TABS_ABOVE = 3;

/** The category page: top categories as tabs on the left, the contents of the selected one on the right. */
export default function DesignCategories({ designContext }: WidgetProps<CategoriesRecord>) {
  const { categories = [], height = 0 } = designContext;
  const [selected, setSelected] = useState(0);
  // The selected category may be gone after the page was reloaded.
  const active = Math.min(selected, categories.length - 1);
  const visited = useRef(new Set<number>()).current;
  visited.add(active);
  const column = useRef<ScrollView>(null);
  useEffect(() => column.current?.scrollTo({ y: (active - TABS_ABOVE) * TAB_HEIGHT }), [active]);
  if (categories.length === 0) return null;
  const moveBy = (step: number) => setSelected(Math.min(Math.max(active + step, 0), categories.length - 1));
  return (
    <View style={styles.browser}>
      <ScrollView
        ref={column}
        style={styles.tabs}
        showsVerticalScrollIndicator={false}
        accessibilityRole="tablist"
      >
        {categories.map(({ id, name }, index) => (
          <TouchableOpacity
            key={id}
            accessibilityRole="tab"
            aria-selected={index === active}
            style={[styles.tab, index === active && styles.activeTab]}
            onPress={() => setSelected(index)}
          >
            <Text allowFontScaling={false} style={[font.aside, index === active && styles.activeLabel]}>
              {name}
            </Text>
          </TouchableOpacity>
        ))}
      </ScrollView>
      <View style={styles.panels}>
        {categories.map(
          (category, index) =>
            visited.has(index) && (
              <TabPage key={category.id} isActive={index === active}>
                <CategoryPanel
                  category={category}
                  bannerHeight={height}
                  nextName={categories[index + 1]?.name}
                  onOverscroll={moveBy}
                />
              </TabPage>
            ),
        )}
      </View>
    </View>
  );
}

const styles = createStyles({
  browser: { flex: 1, flexDirection: 'row', backgroundColor: colors.white },
  tabs: {
    flexGrow: 0,
    width: 81,
    backgroundColor: colors.background,
    ...getBorderStyle('right', colors.line),
  },
  tab: { height: TAB_HEIGHT, alignItems: 'center', justifyContent: 'center', paddingHorizontal: space.xs },
  activeTab: { backgroundColor: colors.white },
  activeLabel: { fontWeight: '600', color: colors.ink },
  panels: { flex: 1 },
});
