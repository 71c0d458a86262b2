import { AsyncContent } from 'app/components/AsyncContent';
import { ScrollView } from 'app/components/kit/ScrollView';
import { EmptyState } from 'app/components/list/EmptyState';
import { Screen } from 'app/components/Screen';
import { useAppState, useLoadState } from 'app/core/store/hooks';
import { ArticleRow } from 'app/pages/article/ArticleRow';

/** What the mall teaches the owners of micro-shops. */
export default function MicroCollege() {
  const articles = useAppState(({ search }) => search.articleList);
  const request = useLoadState({ type: 'search/getCustomArticles', payload: 'ec.activity.rule' });
  return (
    <Screen headerTitle="微店学院">
      <AsyncContent
        {...request}
        data={articles.filter(({ name }) => name)}
        empty={<EmptyState icon="kongyemianwenzhangliebiao-" text="暂无咨询哦~" />}
      >
        {(named) => (
          <ScrollView>
            {named.map((article, place) => (
              <ArticleRow key={article.id} article={article} isLast={place === named.length - 1} />
            ))}
          </ScrollView>
        )}
      </AsyncContent>
    </Screen>
  );
}
