import { LoadError } from 'app/components/errors/LoadError';
import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { DelayedSpinner } from 'app/components/loading/DelayedSpinner';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { getScale } from 'app/components/style/windowSize';
import { CmsImage } from 'cms/CmsImage';
import { ImageLink } from 'cms/ImageLink';
import type { DesignLink } from 'cms/records';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { ScrollView, View } from 'react-native';
import { CategoryGrid } from './CategoryGrid';
import { getGroupCategories, parseIds } from './groupCategories';
import { useCategoryNodes } from './useCategoryNodes';
import { useOverscroll } from './useOverscroll';

interface CategoryGroup {
  /** Category IDs, separated by commas. */
  ids?: string;
  title?: string;
  /** URL of the banner image. */
  url?: string;
  link?: DesignLink;
}

export interface TopCategory {
  id: number | string;
  name: string;
  link?: DesignLink;
  children?: CategoryGroup[];
}

interface CategoryPanelProps {
  category: TopCategory;
  bannerHeight: number;
  /** Name of the next category, shown at the end of the panel. */
  nextName?: string;
  /** Called when the user scrolls past the end (1) or the beginning (-1). */
  onOverscroll: (step: number) => void;
}

/** The contents of a top category: its banners and subcategories. */
export function CategoryPanel({ category, bannerHeight, nextName, onOverscroll }: CategoryPanelProps) {
  const { name, link, children: groups = [] } = category;
  const { gotoPage } = useWidgetHost();
  const { data: nodes, error, refetch } = useCategoryNodes(groups.flatMap(({ ids }) => parseIds(ids)));
  const scrollPast = useOverscroll(onOverscroll);
  if (error !== undefined) return <LoadError error={error} onRetry={refetch} />;
  if (!nodes) return <DelayedSpinner />;
  return (
    <ScrollView
      style={styles.panel}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
      {...scrollPast}
    >
      {groups.map(({ ids, title, url, link: bannerLink }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: groups have no ID
        <View key={index}>
          {(url || bannerLink) && (
            <ImageLink style={styles.banner} link={bannerLink}>
              <CmsImage src={url} style={{ width: '100%', height: bannerHeight * getScale() }} />
            </ImageLink>
          )}
          <CategoryGrid title={title} cells={getGroupCategories(ids, nodes)} />
        </View>
      ))}
      <TouchableOpacity style={styles.channel} onPress={() => gotoPage(link)}>
        <Text style={styles.channelName}>{`${name ?? ''}频道`}</Text>
        <Iconfont type="xiayiye" size={12} color={colors.accent} />
      </TouchableOpacity>
      {nextName && <Text style={styles.next}>{`继续上滑，看看${nextName}`}</Text>}
    </ScrollView>
  );
}

const styles = createStyles({
  panel: { flex: 1 },
  content: { paddingHorizontal: space.md, paddingBottom: space.xl },
  banner: { marginTop: space.md, marginBottom: space.sm, borderRadius: theme.radius_lg, overflow: 'hidden' },
  channel: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    height: 40,
    marginVertical: 24,
    borderRadius: theme.radius_lg,
    backgroundColor: colors.accentPale,
  },
  channelName: { fontWeight: '500', color: colors.accent },
  next: { ...font.small, textAlign: 'center', color: colors.inkSoft },
});
