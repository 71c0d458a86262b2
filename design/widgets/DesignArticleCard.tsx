import { ArticleCardView } from 'app/components/article/ArticleCardView';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { useAnswer } from 'app/core/useAnswer';
import { getDetail } from 'app/services/article';
import { useDesignInputs } from 'design/DesignContext';
import type { DesignWidgetRecord, WidgetProps } from 'design/records';
import { getStyles } from 'design/styles';
import { useCallback } from 'react';
import { View } from 'react-native';

type CardPart = 'type' | 'name' | 'desc' | 'date' | 'read';

type ArticleCardRecord = DesignWidgetRecord<{
  content?: { id?: Id };
  display?: CardPart[];
  inlineStyle?: boolean;
}>;

/** One article that the operators chose. */
export default function DesignArticleCard({
  designContext: { content, style },
}: WidgetProps<ArticleCardRecord>) {
  const { gotoPage } = useDesignInputs();
  const { content: chosen, display = [], inlineStyle } = content?.data ?? {};
  const id = chosen?.id;
  const {
    answer: article,
    failure,
    isAsking,
  } = useAnswer(useCallback(async () => (id ? getDetail(id) : undefined), [id]));
  const isMissing = !article && !isAsking && failure === undefined;
  const shows = (part: CardPart) => display.includes(part);
  return (
    <View style={getStyles(style, ['margin'])}>
      {isMissing ? (
        <Text style={styles.missing}>暂无文章</Text>
      ) : (
        <ArticleCardView
          {...article}
          imguri={article?.mainImage}
          typename={article?.quorvelMenu?.name}
          honrizontal={inlineStyle}
          typeStyle={getStyles(style, ['typeFont'])}
          titleStyle={getStyles(style, ['titleFont'])}
          descStyle={getStyles(style, ['descTitle'])}
          showType={shows('type')}
          showName={shows('name')}
          showDesc={shows('desc')}
          showDate={shows('date')}
          showRead={shows('read')}
          onPress={() => article && gotoPage({ page: '/pages/article/article', query: `id=${article.id}` })}
        />
      )}
    </View>
  );
}

const styles = createStyles({ missing: { ...font.aside, padding: space.md, textAlign: 'center' } });
