import { useRequest } from 'app/core/loading/useRequest';
import { getConfigCategoryList } from 'app/services/category';

/** The categories of these ids as the server has them. */
export function useCategoryNodes(ids: string[]) {
  const idList = [...new Set(ids)].sort().join();
  return useRequest(async () => (idList ? getConfigCategoryList(idList.split(',')) : []), [idList]);
}
