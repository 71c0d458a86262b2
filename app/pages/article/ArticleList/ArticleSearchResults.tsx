import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors, space } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import type { Article } from 'app/domain/article';
import { splitAtMatch } from './splitAtMatch';

interface ArticleSearchResultsProps {
  searchText: string;
  /** Limits the search to this menu. */
  menuId?: Id;
  onOpen: (article: Article) => unknown;
}

/** Lists the articles that match the search text, and highlights it in their titles. */
export function ArticleSearchResults({ searchText, menuId, onOpen }: ArticleSearchResultsProps) {
  const request = useActionRequest({ type: 'article/search', payload: { content: searchText, menuId } });
  return (
    <AsyncContent
      {...request}
      empty={<Text style={[styles.row, font.aside]}>暂无数据，请换个关键词搜索</Text>}
    >
      {(articles) => (
        <ScrollView style={styles.results}>
          {articles.map((article) => (
            <TouchableOpacity key={article.id} style={styles.row} onPress={() => onOpen(article)}>
              <HighlightedTitle title={article.name} searchText={searchText} />
            </TouchableOpacity>
          ))}
        </ScrollView>
      )}
    </AsyncContent>
  );
}

function HighlightedTitle({ title, searchText }: { title: string; searchText: string }) {
  const { before, match, after } = splitAtMatch(title, searchText);
  return (
    <Text style={font.body}>
      {before}
      <Text style={styles.match}>{match}</Text>
      {after}
    </Text>
  );
}

const styles = createStyles({
  results: { flex: 1 },
  row: {
    justifyContent: 'center',
    paddingVertical: space.md,
    marginHorizontal: space.md,
    ...getBorderStyle(),
  },
  match: { color: colors.red },
});
