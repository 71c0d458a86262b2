import { ListItem } from 'app/components/kit/ListItem';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { Article } from 'app/domain/article';

interface ArticleRowProps {
  article: Pick<Article, 'id' | 'name'>;
  /** The title of the article's screen, where it isn't the usual one. */
  headerText?: string;
  /** Nothing follows: no line under it. */
  isLast?: boolean;
}

/** An article by its title; a tap opens it. */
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
