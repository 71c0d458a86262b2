import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';

/** One element of a poster, as its designer placed it on a canvas 375 wide. */
export interface PosterElement {
  /** The "background" also tells the poster's height. */
  key: string;
  type: string;
  /** Which value the element shows. */
  enums?: string;
  /** A text, in which "$template" stands for that value. */
  content?: string;
  url?: string;
  left: number;
  top: number;
  /** The background's sides, `fontSize` and `lineHeight` are twice as large as drawn. */
  width?: number;
  height?: number;
  fontSize?: number;
  lineHeight?: number;
  color?: string;
  breakWord?: boolean;
  MaxLineNumber?: number;
}

export const PosterType = { general: 1, designPage: 2, item: 3 } as const;

interface PosterQuery {
  posterId?: Id;
  shopId?: Id;
  type?: number;
}

/** `setting` is the JSON text of the poster's elements. */
export const getPoster = ({ posterId, shopId, type = PosterType.general }: PosterQuery) => {
  const mall = posterId ? url`/wechat/api/poster/get/${posterId}` : url`/wechat/api/poster/publish`;
  const shop = posterId ? url`/wechat/api/poster/get/${posterId}/o2o` : url`/wechat/api/poster/publish/o2o`;
  return httpClient
    .get<{ setting: string }>(shopId ? shop : mall)
    .query({ shopId, type })
    .body();
};
