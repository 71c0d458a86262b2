import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useEffect, useRef } from 'react';

/** Debounce, so that we don't send a request for every keystroke. */
const DEBOUNCE_MS = 500;

/** Loads the suggestions for a keyword. For the initial one there is no delay, because the user isn't typing it. */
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
