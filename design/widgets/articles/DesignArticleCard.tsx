import { Text } from 'app/components/kit/Text';
import { useHeightToCome } from 'app/components/kit/useHeightToCome';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { useAnswer } from 'app/core/useAnswer';
import { getDetail } from 'app/services/article';
import type { DesignWidgetRecord, WidgetProps } from 'design/records';
import { getStyles } from 'design/styles';
import { useCallback } from 'react';
import { View } from 'react-native';
import { ArticleCard, type ArticleLook } from './ArticleCard';

type ArticleCardRecord = DesignWidgetRecord<ArticleLook & { content?: { id?: Id } }>;

/** One article that the operators chose. */
export default function DesignArticleCard({ designContext }: WidgetProps<ArticleCardRecord>) {
  const id = designContext.content?.data?.content?.id;
  const { answer, failure, isAsking } = useAnswer(
    useCallback(async () => (id ? getDetail(id) : undefined), [id]),
  );
  useHeightToCome(isAsking);
  const isMissing = !answer && !isAsking && failure === undefined;
  return (
    <View style={getStyles(designContext.style, ['margin'])}>
      {isMissing ? (
        <Text style={styles.missing}>暂无文章</Text>
      ) : (
        <ArticleCard article={answer} look={designContext} />
      )}
    </View>
  );
}

const styles = createStyles({ missing: { ...font.aside, padding: space.md, textAlign: 'center' } });
