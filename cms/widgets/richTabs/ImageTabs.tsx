/*
 * Draws one row of picture tabs and reports presses to the parent. It holds no state: the parent
 * passes the active index and must render again with a new one after `onChange`.
 */
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { CmsImage } from 'cms/CmsImage';
import { getStyleV2, type StyleV2 } from 'cms/styles';
import { View } from 'react-native';
import type { RichTab } from './records';

interface ImageTabsProps {
  tabs: readonly RichTab[];
  active: number;
  tabStyle?: StyleV2;
  onChange: (tab: RichTab) => void;
}

export function ImageTabs({ tabs, active, tabStyle, onChange }: ImageTabsProps) {
  // One size from the style record applies to all pictures in the row.
  const { width, height } = getStyleV2(tabStyle, ['size']);
  return (
    <View style={[styles.row, getStyleV2(tabStyle, ['padding'])]} accessibilityRole="tablist">
      {tabs.map((tab, index) => {
        const { key, images } = tab;
        const isActive = index === active;
        // An active tab without its own active picture falls back to the default one, so it stays
        // visible.
        const image = (isActive && images?.activeImage?.url) || images?.defaultImage?.url;
        // The pictures get no text of their own, so the label gives the position counted from 1:
        // index 0 becomes 标签1.
        return (
          <TouchableOpacity
            key={key}
            accessibilityRole="tab"
            aria-selected={isActive}
            accessibilityLabel={`标签${index + 1}`}
            onPress={() => onChange(tab)}
          >
            <CmsImage src={image} resizeMode="contain" style={{ width, height }} />
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

const styles = createStyles({ row: { flexDirection: 'row', justifyContent: 'center', gap: 6 } });
