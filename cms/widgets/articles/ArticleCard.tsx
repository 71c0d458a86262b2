import { ArticleCardView } from 'app/components/article/ArticleCardView';
import type { Article } from 'app/records/article';
import { useWidgetHost } from 'cms/DesignContext';
import type { DesignWidgetRecord, StyleGroups } from 'cms/records';
import { getStyles } from 'cms/styles';

/** How the operators want articles to look. */
export interface ArticleLook {
  /** The parts to show. */
  display?: ('type' | 'name' | 'desc' | 'date' | 'read')[];
  /** The picture stands beside the texts. */
  inlineStyle?: boolean;
}

export const articleLink = (id: Article['id']) => ({ page: '/pages/article/article', query: `id=${id}` });

interface ArticleCardProps {
  /** Missing while it is on its way. */
  article?: Partial<Article>;
  look: DesignWidgetRecord<ArticleLook>;
}

export function ArticleCard({ article, look: { content, style } }: ArticleCardProps) {
  const { gotoPage } = useWidgetHost();
  const { display = [], inlineStyle } = content?.data ?? {};
  const id = article?.id;
  return (
    <ArticleCardView
      {...article}
      imguri={article?.mainImage}
      typename={article?.quorvelMenu?.name}
      honrizontal={inlineStyle}
      {...textStyles(style)}
      showType={display.includes('type')}
      showName={display.includes('name')}
      showDesc={display.includes('desc')}
      showDate={display.includes('date')}
      showRead={display.includes('read')}
      onPress={() => id && gotoPage(articleLink(id))}
    />
  );
}

const textStyles = (groups?: StyleGroups) => ({
  typeStyle: getStyles(groups, ['typeFont']),
  titleStyle: getStyles(groups, ['titleFont']),
  descStyle: getStyles(groups, ['descTitle']),
});
