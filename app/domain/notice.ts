import type { Id } from 'app/core/id';

/** A topic of the notices from headquarters to partner shops. */
export interface NoticeMenu {
  id: Id;
  name: string;
  /** Number of notices that the shop owner hasn't read. */
  noRead?: number;
}

/** A notice from headquarters to the owners of partner shops. Its text is the article with the same ID. */
export interface HeadquartersNotice {
  id: Id;
  name: string;
  extraMap?: { isRead?: boolean };
}
