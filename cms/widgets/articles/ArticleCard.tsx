import { ArticleCardView } from 'app/components/article/ArticleCardView';
import type { Article } from 'app/domain/article';
import type { DesignWidgetRecord, StyleGroups } from 'cms/records';
import { getStyles } from 'cms/styles';
import { useWidgetHost } from 'cms/WidgetHostContext';

/** Display settings for articles, set by the operators. */
export interface ArticleCardOptions {
  /** The fields to show. */
  display?: ('type' | 'name' | 'desc' | 'date' | 'read')[];
  /** Puts the image next to the text instead of above it. */
  inlineStyle?: boolean;
}

export const createArticleLink = (id: Article['id']) => ({
  page: '/pages/article/article',
  query: `id=${id}`,
});

interface ArticleCardProps {
  /** Undefined while the article loads. */
  article?: Partial<Article>;
  options: DesignWidgetRecord<ArticleCardOptions>;
}

export function ArticleCard({ article, options: { content, style } }: ArticleCardProps) {
  const { gotoPage } = useWidgetHost();
  const { display = [], inlineStyle } = content?.data ?? {};
  const id = article?.id;
  return (
    <ArticleCardView
      {...article}
      imguri={article?.mainImage}
      typename={article?.quorvelMenu?.name}
      honrizontal={inlineStyle}
      {...getTextStyles(style)}
      showType={display.includes('type')}
      showName={display.includes('name')}
      showDesc={display.includes('desc')}
      showDate={display.includes('date')}
      showRead={display.includes('read')}
      onPress={() => id && gotoPage(createArticleLink(id))}
    />
  );
}

const getTextStyles = (groups?: StyleGroups) => ({
  typeStyle: getStyles(groups, ['typeFont']),
  titleStyle: getStyles(groups, ['titleFont']),
  descStyle: getStyles(groups, ['descTitle']),
});
