import type { Id } from 'app/core/id';

/** What a material helps with; an article opens as such. */
export const MaterialType = { activity: 1, product: 2, operation: 3, article: 10 } as const;
export type MaterialType = (typeof MaterialType)[keyof typeof MaterialType];

/** Whose library it is: "0" the owners' of partner shops, "1" the employees'. */
export type MaterialChannel = '0' | '1';

/** Something ready-made to pass on to customers. */
export interface MaterialItem {
  /** Of the article itself, if it is one. */
  id: number;
  type: MaterialType;
  title: string;
  subtitle?: string;
  mainImage?: string;
  listArrayMainImage?: { value: string }[];
  /** 0 until the person has opened it. */
  read: number;
  readNum?: number;
  /** What an article is filed under. */
  atype?: string;
  updatedAt?: number;
}

export interface MaterialDetail extends MaterialItem {
  /** HTML, to be passed on as a text. */
  advertise?: string;
  video?: string;
  /** 0 lets a tap open the pictures. */
  shareFlag?: number;
}

export interface MaterialTypeCount {
  type: MaterialType;
  num: number;
}

export interface MaterialNotice {
  /** The material that it is about. */
  id: Id;
  noticeContent: string;
}
