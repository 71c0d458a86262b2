import { Answered } from 'app/components/Answered';
import { Header } from 'app/components/Header';
import { ScrollView } from 'app/components/kit/ScrollView';
import { EmptyState } from 'app/components/list/EmptyState';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useAppState, useLoad } from 'app/core/store/hooks';
import { ArticleRow } from 'app/pages/article/ArticleRow';
import { View } from 'react-native';

/** What the mall teaches the owners of micro-shops. */
export default function MicroCollege() {
  const articles = useAppState(({ search }) => search.articleList);
  const question = useLoad({ type: 'search/getCustomArticles', payload: 'ec.activity.rule' });
  return (
    <View style={styles.screen}>
      <Header headerTitle="微店学院" />
      <Answered
        {...question}
        answer={articles.filter(({ name }) => name)}
        empty={<EmptyState icon="kongyemianwenzhangliebiao-" text="暂无咨询哦~" />}
      >
        {(named) => (
          <ScrollView>
            {named.map((article) => (
              <ArticleRow key={article.id} article={article} />
            ))}
          </ScrollView>
        )}
      </Answered>
    </View>
  );
}

const styles = createStyles({ screen: { flex: 1, backgroundColor: colors.ground } });
