import type { Id } from 'app/core/id';

/** News, help and announcements are all articles. */
export interface Article {
  id: number;
  name: string;
  articleDesc?: string;
  /** HTML */
  content?: string;
  mainImage?: string;
  createdAt?: number;
  updatedAt?: number;
  readTime?: number;
  /** The menu that it is filed under. */
  quorvelMenu?: { id?: Id; name?: string };
  canShare?: boolean;
  /** JSON text; its `shareImg` is the picture of a share. */
  extra?: string;
}

export interface ArticleMenu {
  menu: { id: Id; name: string; iconName?: string };
  articles?: Pick<Article, 'id' | 'name'>[];
}

export interface ArticleMenuInfo {
  menuId: Id;
  menuName: string;
}

const MAX_SHOWN_READS = 1_000_000;

/** How often an article was read, as it is shown. */
export const formatReadCount = ({ readTime = 0 }: Pick<Article, 'readTime'>) =>
  readTime < MAX_SHOWN_READS ? String(readTime) : '100W+';
