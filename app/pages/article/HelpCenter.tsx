import { ScrollView } from 'app/components/kit/ScrollView';
import { EmptyState } from 'app/components/list/EmptyState';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { ArticleSearchBar } from 'app/components/search/ArticleSearchBar';
import { ScrollTabBar } from 'app/components/tabs/ScrollTabBar';
import { sameId } from 'app/core/id';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useAppState } from 'app/core/store/hooks';
import type { ArticleMenu } from 'app/domain/article';
import { useState } from 'react';
import { ArticleRow } from './ArticleRow';

const VISIBLE_TABS = 5;

/** Answers to frequently asked questions, by topic. */
export default function HelpCenter({ navigation }: ScreenProps) {
  const helpCenterId = useAppState(({ help }) => help.helpCenterId);
  const request = useStoreRequest({ type: 'help/getMenuList' }, ({ help }) => help.menuList);
  return (
    <Screen headerTitle="常见问题">
      <ArticleSearchBar onPress={() => navigation.navigate('ArticleList', { id: helpCenterId })} />
      <AsyncContent {...request} empty={<NoArticles />}>
        {(menus) => <HelpArticleTabs key={menus.map(({ menu }) => menu.id).join()} menus={menus} />}
      </AsyncContent>
    </Screen>
  );
}

function HelpArticleTabs({ menus }: { menus: readonly ArticleMenu[] }) {
  const [active, setActive] = useState(menus[0].menu.id);
  const articles = menus.find(({ menu }) => sameId(menu.id, active))?.articles ?? [];
  return (
    <>
      <ScrollTabBar
        pageSize={VISIBLE_TABS}
        tabs={menus.map(({ menu: { id, name } }) => ({ key: id, text: name }))}
        onTabPress={({ key }) => setActive(key)}
      />
      <ScrollView>
        {articles.map((article) => (
          <ArticleRow key={article.id} article={article} />
        ))}
        {articles.length === 0 && <NoArticles />}
      </ScrollView>
    </>
  );
}

const NoArticles = () => <EmptyState icon="kongyemianwenzhangliebiao" text="暂无文章" />;
