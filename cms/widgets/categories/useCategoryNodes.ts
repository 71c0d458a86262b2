import { useRequest } from 'app/core/useRequest';
import { getConfigCategoryList } from 'app/services/category';
import { useCallback } from 'react';

/** The categories of these ids as the server has them. */
export function useCategoryNodes(ids: string[]) {
  const wanted = [...new Set(ids)].sort().join();
  return useRequest(
    useCallback(async () => (wanted ? getConfigCategoryList(wanted.split(',')) : []), [wanted]),
  );
}
