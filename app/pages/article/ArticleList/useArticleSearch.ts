import type { Id } from 'app/core/id';
import { useDispatch, useLoading } from 'app/core/store/hooks';
import type { Article } from 'app/records/article';
import { useEffect, useState } from 'react';

const REST_MS = 500;

/** Searches once the typing rests. The results are those of the text that stands there. */
export function useArticleSearch(menuId?: Id) {
  const dispatch = useDispatch();
  const [typed, type] = useState('');
  const [results, setResults] = useState<Article[]>();
  const isSearching = useLoading('article/search');

  useEffect(() => {
    setResults(undefined);
    if (!typed.trim()) return undefined;
    let isNewest = true;
    const search = async () => {
      const found = await dispatch({ type: 'article/search', payload: { content: typed, menuId } });
      if (isNewest) setResults(found);
    };
    const timer = setTimeout(() => void search().catch(() => {}), REST_MS);
    return () => {
      isNewest = false;
      clearTimeout(timer);
    };
  }, [dispatch, typed, menuId]);

  return { typed, type, isSearching, results };
}
