import { useAnswer } from 'app/core/useAnswer';
import { getConfigCategoryList } from 'app/services/category';
import { useCallback } from 'react';

/** The categories of these ids as the server has them. */
export function useCategoryNodes(ids: string[]) {
  const wanted = [...new Set(ids)].sort().join();
  return useAnswer(
    useCallback(async () => (wanted ? getConfigCategoryList(wanted.split(',')) : []), [wanted]),
  );
}
