import { Text } from 'app/components/kit/Text';
import { useHeightPending } from 'app/components/loading/useHeightPending';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { useRequest } from 'app/core/loading/useRequest';
import { getDetail } from 'app/services/article';
import type { DesignWidgetRecord, WidgetProps } from 'cms/records';
import { getStyles } from 'cms/styles';
import { View } from 'react-native';
import { ArticleCard, type ArticleCardOptions } from './ArticleCard';

type ArticleCardRecord = DesignWidgetRecord<ArticleCardOptions & { content?: { id?: Id } }>;

/** A single article, selected by the operators. */
export default function DesignArticleCard({ designContext }: WidgetProps<ArticleCardRecord>) {
  const id = designContext.content?.data?.content?.id;
  const { data, error, isLoading } = useRequest(async () => (id ? getDetail(id) : undefined), [id]);
  useHeightPending(isLoading);
  const isMissing = !data && !isLoading && error === undefined;
  return (
    <View style={getStyles(designContext.style, ['margin'])}>
      {isMissing ? (
        <Text style={styles.missing}>暂无文章</Text>
      ) : (
        <ArticleCard article={data} options={designContext} />
      )}
    </View>
  );
}

const styles = createStyles({ missing: { ...font.aside, padding: space.md, textAlign: 'center' } });
