import type { Id } from 'app/core/id';

/** News, help pages and announcements are all articles. */
export interface Article {
  id: number;
  name: string;
  articleDesc?: string;
  /** HTML */
  content?: string;
  mainImage?: string;
  createdAt?: number;
  updatedAt?: number;
  /** Number of views. */
  readTime?: number;
  /** The menu that lists the article. */
  quorvelMenu?: { id?: Id; name?: string };
  canShare?: boolean;
  /** JSON object. Its `shareImg` is the image for sharing the article. */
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

/** Number of views, shortened to "100W+" (one million) for very popular articles. */
export const formatReadCount = ({ readTime = 0 }: Pick<Article, 'readTime'>) =>
  readTime < MAX_SHOWN_READS ? String(readTime) : '100W+';
