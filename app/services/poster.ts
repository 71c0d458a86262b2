import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import { PosterType } from 'app/domain/poster';

interface PosterQuery {
  posterId?: Id;
  shopId?: Id;
  type?: number;
}

/** Loads the layout of a poster. `setting` is a JSON array of `PosterElement`. */
export const getPoster = ({ posterId, shopId, type = PosterType.general }: PosterQuery) => {
  const officialPath = posterId ? url`/wechat/api/poster/get/${posterId}` : url`/wechat/api/poster/publish`;
  const shopPath = posterId
    ? url`/wechat/api/poster/get/${posterId}/o2o`
    : url`/wechat/api/poster/publish/o2o`;
  return httpClient
    .get<{ setting: string }>(shopId ? shopPath : officialPath)
    .query({ shopId, type })
    .body();
};
