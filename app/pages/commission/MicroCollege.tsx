import { ScrollView } from 'app/components/kit/ScrollView';
import { EmptyState } from 'app/components/list/EmptyState';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import { ArticleRow } from 'app/pages/article/ArticleRow';

/** Tutorials for employees who sell in the official shop. */
export default function MicroCollege() {
  const request = useStoreRequest(
    { type: 'search/getCustomArticles', payload: 'ec.activity.rule' },
    ({ search }) => search.articleList,
  );
  return (
    <Screen headerTitle="微店学院">
      <AsyncContent
        {...request}
        data={request.data?.filter(({ name }) => name)}
        empty={<EmptyState icon="kongyemianwenzhangliebiao-" text="暂无咨询哦~" />}
      >
        {(named) => (
          <ScrollView>
            {named.map((article, index) => (
              <ArticleRow key={article.id} article={article} isLast={index === named.length - 1} />
            ))}
          </ScrollView>
        )}
      </AsyncContent>
    </Screen>
  );
}
