import type { Id } from 'app/core/id';

/** Purpose of the material. Articles open on the article screen. */
export const MaterialType = { activity: 1, product: 2, operation: 3, article: 10 } as const;
export type MaterialType = (typeof MaterialType)[keyof typeof MaterialType];

/** The library for a group of users. "0": owners of partner shops, "1": employees */
export type MaterialChannel = '0' | '1';

/** Marketing material, such as images and texts, that sellers share with customers. */
export interface MaterialItem {
  /** For articles, the ID of the article. */
  id: number;
  type: MaterialType;
  title: string;
  subtitle?: string;
  mainImage?: string;
  listArrayMainImage?: { value: string }[];
  /** 0: the user hasn't opened it yet. */
  read: number;
  readNum?: number;
  /** Name of the article's category. */
  atype?: string;
  updatedAt?: number;
}

export interface MaterialDetail extends MaterialItem {
  /** HTML. Sellers share it as plain text. */
  advertise?: string;
  video?: string;
  /** 0: tapping an image opens it full screen. Other values: tapping does nothing. */
  shareFlag?: number;
}

export interface MaterialTypeCount {
  type: MaterialType;
  num: number;
}

export interface MaterialNotice {
  /** ID of the material that the notice is about. */
  id: Id;
  noticeContent: string;
}
