import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { FrontCategoryNode } from 'app/records/category';

/** Nothing when the answer doesn't come. */
export const getConfigCategoryList = (ids: Id[]): Promise<FrontCategoryNode[] | undefined> =>
  httpClient
    .get<FrontCategoryNode[]>(url`/api/frontCategories/childrenTree`)
    .query({ ids })
    .body()
    .catch(() => undefined);
