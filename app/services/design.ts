import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { DesignPageRecord } from 'cms/records';

export interface DesignPageRef {
  path?: string;
  /** Takes precedence over `path`. */
  pageId?: Id;
  /** Loads the latest draft instead of the published version. */
  isPreview?: boolean;
}

export const getDesignPage = async ({ path, pageId, isPreview = false }: DesignPageRef) => {
  const release = isPreview ? '0' : '1';
  const request = pageId
    ? httpClient.get<Partial<DesignPageRecord>>(url`/wechat/api/design/find/${pageId}`).query({ release })
    : httpClient.get<Partial<DesignPageRecord>>(url`/wechat/api/design/path`).query({ path, release });
  return (await request).body;
};
