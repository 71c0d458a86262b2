import { type FrontCategoryNode, getConfigCategoryList } from 'app/services/category';
import { useEffect, useState } from 'react';

/** The categories of these ids as the server has them; nothing until it has answered. */
export function useCategoryNodes(ids: string[]): FrontCategoryNode[] | undefined {
  const [nodes, setNodes] = useState<FrontCategoryNode[]>();
  const wanted = [...new Set(ids)].sort().join();
  useEffect(() => {
    let isNewest = true;
    const take = (answer: FrontCategoryNode[] = []) => isNewest && setNodes(answer);
    if (wanted) void getConfigCategoryList(wanted.split(',')).then(take);
    else take();
    return () => {
      isNewest = false;
    };
  }, [wanted]);
  return nodes;
}
