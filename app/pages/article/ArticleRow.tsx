import { ListItem } from 'app/components/kit/ListItem';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { Article } from 'app/domain/article';

interface ArticleRowProps {
  article: Pick<Article, 'id' | 'name'>;
  /** Title of the screen that opens. If omitted, the default title for articles. */
  headerText?: string;
  /** Hides the separator below the row. */
  isLast?: boolean;
}

/** A row with the title of an article. Tapping it opens the article. */
export function ArticleRow({ article: { id, name }, headerText, isLast }: ArticleRowProps) {
  const { navigate } = useNavigation();
  return (
    <ListItem
      arrow
      disableBottomBorder={isLast}
      onClick={() => navigate('ArticleDetail', { id, headerText })}
    >
      {name}
    </ListItem>
  );
}
