import { useRequest } from 'app/core/loading/useRequest';
import { getConfigCategoryList } from 'app/services/category';

/** Loads the categories with these IDs from the server. */
export function useCategoryNodes(ids: string[]) {
  const idList = [...new Set(ids)].sort().join();
  return useRequest(async () => (idList ? getConfigCategoryList(idList.split(',')) : []), [idList]);
}
