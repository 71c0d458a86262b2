import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type {
  MaterialChannel,
  MaterialDetail,
  MaterialItem,
  MaterialNotice,
  MaterialType,
  MaterialTypeCount,
} from 'app/domain/material';
import type { PageQuery, Paging } from 'app/domain/paging';

export interface MaterialQuery extends PageQuery {
  channel: MaterialChannel;
  /** If omitted, materials of all types are loaded. */
  type?: MaterialType;
  /** Part of the title to search for. */
  title?: string;
}

export const getMaterialList = (query: MaterialQuery) =>
  httpClient.get<Paging<MaterialItem>>(url`/api/quorvel/material/pagingByfront`).query(query).page();

/** Number of matching materials per type. */
export const selectCountByType = (query: MaterialQuery) =>
  httpClient.get<MaterialTypeCount[]>(url`/api/quorvel/material/selectCountByType`).query(query).list();

export const selectNoticeByNow = (query: { channel: MaterialChannel }) =>
  httpClient
    .get<MaterialNotice | undefined>(url`/api/quorvel/material/selectNoticeByNow`)
    .query(query)
    .body();

export const getMaterial = (id: Id) =>
  httpClient.get<MaterialDetail | undefined>(url`/api/quorvel/material/findById/${id}`).body();

const USES = { share: '1', download: '2' } as const;

/** Counts that a material was shared or downloaded. Errors are only logged, because the user doesn't need to know. */
export function countMaterialUse(id: Id, use: keyof typeof USES) {
  httpClient
    .get(url`/api/quorvel/material/updateNum`)
    .query({ id, numFlag: USES[use] })
    .succeeded()
    .catch((error) => console.log('material use', error));
}
