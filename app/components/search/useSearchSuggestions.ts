import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useEffect, useRef } from 'react';

/** Who types on isn't asked about every letter. */
const DEBOUNCE_MS = 500;

/** The suggestions for a word. Those for the word that stands there from the start are asked for at once. */
export function useSearchSuggestions(keyword: string) {
  const dispatch = useDispatch();
  const isTyped = useRef(false);
  useEffect(() => {
    const fetchSuggestions = () =>
      void dispatch(
        keyword
          ? { type: 'search/getHomeSearchResult', payload: { keyword } }
          : { type: 'search/clearHomeSearchResult' },
      );
    void dispatch({ type: 'search/setGetHomeSearch', payload: { status: keyword !== '' } });
    const timer = setTimeout(fetchSuggestions, isTyped.current ? DEBOUNCE_MS : 0);
    isTyped.current = true;
    return () => clearTimeout(timer);
  }, [dispatch, keyword]);

  const homeSearch = useAppState(({ search }) => search.homeSearch);
  const isGetHomeSearch = useAppState(({ search }) => search.isGetHomeSearch);
  return { homeSearch, isGetHomeSearch };
}
