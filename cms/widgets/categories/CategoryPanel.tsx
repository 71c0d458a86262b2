import { DelayedSpinner } from 'app/components/kit/DelayedSpinner';
import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { LoadFailure } from 'app/components/LoadFailure';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { getScale } from 'app/components/style/window';
import { useWidgetHost } from 'cms/DesignContext';
import { DesignPicture } from 'cms/DesignPicture';
import type { DesignLink } from 'cms/records';
import { ScrollView, View } from 'react-native';
import { CategoryCells } from './CategoryCells';
import { cellsOf, idsOf } from './cellsOf';
import { useCategoryNodes } from './useCategoryNodes';
import { useScrollPast } from './useScrollPast';

interface CategoryGroup {
  /** Separated by commas. */
  ids?: string;
  title?: string;
  /** Of its banner. */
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
  /** The name of the category below. */
  next?: string;
  /** Somebody has scrolled past the end (1) or the beginning (-1). */
  onLeave: (step: number) => void;
}

/** What is in one of the top categories. */
export function CategoryPanel({ category, bannerHeight, next, onLeave }: CategoryPanelProps) {
  const { name, link, children: groups = [] } = category;
  const { gotoPage } = useWidgetHost();
  const { data: nodes, error, refetch } = useCategoryNodes(groups.flatMap(({ ids }) => idsOf(ids)));
  const scrollPast = useScrollPast(onLeave);
  if (error !== undefined) return <LoadFailure failure={error} onRetry={refetch} />;
  if (!nodes) return <DelayedSpinner />;
  return (
    <ScrollView
      style={styles.panel}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
      {...scrollPast}
    >
      {groups.map(({ ids, title, url, link: bannerLink }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a group has no other name than its place
        <View key={place}>
          {(url || bannerLink) && (
            <TouchableOpacity style={styles.banner} onPress={() => gotoPage(bannerLink)}>
              <DesignPicture src={url} style={{ width: '100%', height: bannerHeight * getScale() }} />
            </TouchableOpacity>
          )}
          <CategoryCells title={title} cells={cellsOf(ids, nodes)} />
        </View>
      ))}
      <TouchableOpacity style={styles.channel} onPress={() => gotoPage(link)}>
        <Text style={styles.channelName}>{`${name ?? ''}频道`}</Text>
        <Iconfont type="xiayiye" size={12} color={colors.accent} />
      </TouchableOpacity>
      {next && <Text style={styles.next}>{`继续上滑，看看${next}`}</Text>}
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
  next: { ...font.small, textAlign: 'center', color: colors.inkFaint },
});
