import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { FrontCategoryNode } from 'app/domain/category';

export const getConfigCategoryList = (ids: Id[]) =>
  httpClient.get<FrontCategoryNode[]>(url`/api/frontCategories/childrenTree`).query({ ids }).list();
