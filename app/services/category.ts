import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';

/** A category as shoppers see it, with those below it. */
export interface FrontCategoryNode {
  current?: {
    id: Id;
    name: string;
    logo?: string;
    /** 1 for the top ones. */
    level: number;
  };
  children?: FrontCategoryNode[];
}

export const getConfigCategoryList = (ids: Id[]) =>
  httpClient.get<FrontCategoryNode[]>(url`/api/frontCategories/childrenTree`).query({ ids }).list();
