import { Text } from 'app/components/kit/Text';
import { WebView } from 'app/components/kit/WebView';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { ItemForView } from 'app/domain/item';
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { useItem } from '../ItemContext';
import { Parameters } from './Parameters';

const TABS = { images: '图片详情', advertorial: '图文详情', parameters: '参数' } as const;
export type DetailTab = keyof typeof TABS;

const TAB_BAR_HEIGHT = 44;

/** Removes the gaps between the images of the description. */
const DETAIL_CSS = `
img { width: 100%; display: block; padding: 0; margin: 0; }
.advWrap { font-size: 0; }
.advWrap a { display: inline-block; }`;

interface DetailTabBarProps {
  active: DetailTab;
  onChange: (tab: DetailTab) => void;
}

export function DetailTabBar({ active, onChange }: DetailTabBarProps) {
  const hasAdvertorial = useItem((entry) => !!entry.item.itemDetail.advertorial);
  const tabs = (Object.keys(TABS) as DetailTab[]).filter((tab) => tab !== 'advertorial' || hasAdvertorial);
  return (
    <View style={styles.bar} accessibilityRole="tablist">
      {tabs.map((tab) => (
        <Pressable
          key={tab}
          style={styles.tab}
          onPress={() => onChange(tab)}
          accessibilityRole="tab"
          aria-selected={tab === active}
        >
          <Text style={[font.aside, tab === active && styles.active]}>{TABS[tab]}</Text>
        </Pressable>
      ))}
    </View>
  );
}

export const DetailContent = memo(({ tab }: { tab: DetailTab }) => {
  const item = useItem((entry) => entry.item);
  const cover = useItem((entry) => entry.advertisement.advertisement?.detail);
  if (tab === 'parameters') return <Parameters groups={item.groupedOtherAttributes} />;
  if (tab === 'advertorial') return <WebView Html={item.itemDetail.advertorial ?? ''} css={DETAIL_CSS} />;
  return (
    <View style={styles.images}>
      {cover && <WebView Html={cover} css={DETAIL_CSS} />}
      <WebView Html={getDetailHtml(item)} css={DETAIL_CSS} />
    </View>
  );
});

const getDetailHtml = ({ itemDetail }: ItemForView) => itemDetail.wapDetail || itemDetail.detail || '';

const styles = createStyles({
  bar: {
    height: TAB_BAR_HEIGHT,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: space.xl,
    backgroundColor: colors.white,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  tab: { justifyContent: 'center', paddingHorizontal: space.sm },
  active: { fontWeight: '500', color: colors.ink },
  images: { paddingBottom: space.md, backgroundColor: colors.white },
});
