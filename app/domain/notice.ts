import type { Id } from 'app/core/id';

/** A subject of the headquarters' notices. */
export interface NoticeMenu {
  id: Id;
  name: string;
  /** How many of its notices the shop's owner hasn't read. */
  noRead?: number;
}

/** A notice for the owners of partner shops; its text is the article of the same id. */
export interface HeadquartersNotice {
  id: Id;
  name: string;
  extraMap?: { isRead?: boolean };
}
