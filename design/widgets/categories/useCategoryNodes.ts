import { onNetworkBack } from 'app/core/device/onNetworkBack';
import type { FrontCategoryNode } from 'app/records/category';
import { getConfigCategoryList } from 'app/services/category';
import { useEffect, useState } from 'react';

/** The categories of these ids as the server has them; nothing until it has answered. */
export function useCategoryNodes(ids: string[]): FrontCategoryNode[] | undefined {
  const [nodes, setNodes] = useState<FrontCategoryNode[]>();
  const wanted = [...new Set(ids)].sort().join();
  useEffect(() => {
    let isNewest = true;
    let stopWaiting = () => {};
    const ask = async () => {
      const answer = wanted ? await getConfigCategoryList(wanted.split(',')) : [];
      if (!isNewest) return;
      setNodes((before) => answer ?? before ?? []);
      stopWaiting();
      if (!answer) stopWaiting = onNetworkBack(() => void ask());
    };
    void ask();
    return () => {
      isNewest = false;
      stopWaiting();
    };
  }, [wanted]);
  return nodes;
}
