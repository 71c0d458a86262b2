import { Empty } from 'app/components/list/Empty';
import { useIsLayoutStable } from 'app/components/loading/AfterLoading';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { CustomTabBar } from 'app/components/tabs/CustomTabBar';
import type { Id } from 'app/core/id';
import { useRequest } from 'app/core/loading/useRequest';
import type { Article } from 'app/domain/article';
import { getMenuArticles, getMenusInfo } from 'app/services/article';
import type { DesignWidgetRecord, WidgetProps } from 'cms/records';
import { getStyles } from 'cms/styles';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { ArticleCard, type ArticleCardOptions } from './ArticleCard';

/** An article that the operators have typed into the page designer. */
type OperatorArticle = Partial<Article> & { tag?: string };

type MessageListRecord = DesignWidgetRecord<
  ArticleCardOptions & { types?: { menuId?: Id }[]; list?: OperatorArticle[] }
>;

const OPERATOR_TAB = { key: 0, title: '官方资讯' };

/** Articles in tabs. The first tab has the operators' own articles, the others those of an article menu. */
export default function DesignMessageList({ designContext }: WidgetProps<MessageListRecord>) {
  const { types = [], list = [] } = designContext.content?.data ?? {};
  const { menus, isLoading } = useMenuTabs(types.flatMap(({ menuId }) => menuId ?? []).join());
  const tabs = [OPERATOR_TAB, ...menus];
  const isStable = useIsLayoutStable(isLoading);
  const [active, setActive] = useState(0);
  // Keep visited tabs mounted, so that they don't load again.
  const visited = useRef(new Set<number>()).current;
  visited.add(active);
  return (
    <View style={getStyles(designContext.style, ['margin'])}>
      <CustomTabBar
        autoWidth
        tabs={tabs}
        activeTab={active}
        onTabClick={(_, index) => setActive(index)}
        tabStyle={styles.tab}
        textStyle={font.aside}
        activeTextStyle={font.heading}
        style={[styles.strip, !isStable && styles.invisible]}
      />
      {tabs.map(
        ({ key }, index) =>
          visited.has(index) && (
            <View key={key} style={index !== active && styles.hidden}>
              {index === 0 ? (
                <Cards articles={list.map(toArticle)} options={designContext} />
              ) : (
                <MenuCards menuId={key} options={designContext} />
              )}
            </View>
          ),
      )}
    </View>
  );
}

const toArticle = ({ tag, ...article }: OperatorArticle): Partial<Article> => ({
  ...article,
  quorvelMenu: { name: tag },
});

function useMenuTabs(menuIds: string) {
  const { data = [], isLoading } = useRequest(async () => (menuIds ? getMenusInfo(menuIds) : []), [menuIds]);
  return {
    menus: data.map(({ menuId, menuName }) => ({ key: menuId, title: menuName })),
    isLoading,
  };
}

function MenuCards({ menuId, options }: { menuId: Id; options: DesignWidgetRecord<ArticleCardOptions> }) {
  const request = useRequest(() => getMenuArticles(menuId), [menuId]);
  return (
    <AsyncContent {...request}>{({ data }) => <Cards articles={data} options={options} />}</AsyncContent>
  );
}

interface CardsProps {
  articles: readonly Partial<Article>[];
  options: DesignWidgetRecord<ArticleCardOptions>;
}

const Cards = ({ articles, options }: CardsProps) =>
  articles.length === 0 ? (
    <Empty button={false} />
  ) : (
    articles.map((article, index) => (
      <View key={article.id ?? index} style={styles.card}>
        <ArticleCard article={article} options={options} />
      </View>
    ))
  );

const styles = createStyles({
  strip: { height: 42, borderBottomWidth: 0, backgroundColor: colors.white },
  /** Hides the tab strip until the names of all tabs have loaded, because the first tab would move. */
  invisible: { opacity: 0 },
  tab: { paddingHorizontal: space.md },
  hidden: { display: 'none' },
  card: { marginHorizontal: space.md, marginVertical: space.xs },
});
