import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useEffect, useRef } from 'react';

/** Who types on isn't asked about every letter. */
const PAUSE_MS = 500;

/** The suggestions for a word. Those for the word that stands there from the start are asked for at once. */
export function useSuggestions(word: string) {
  const dispatch = useDispatch();
  const isTyped = useRef(false);
  useEffect(() => {
    const ask = () =>
      void dispatch(
        word
          ? { type: 'search/getHomeSearchResult', payload: { keyword: word } }
          : { type: 'search/clearHomeSearchResult' },
      );
    void dispatch({ type: 'search/setGetHomeSearch', payload: { status: word !== '' } });
    const timer = setTimeout(ask, isTyped.current ? PAUSE_MS : 0);
    isTyped.current = true;
    return () => clearTimeout(timer);
  }, [dispatch, word]);

  const homeSearch = useAppState(({ search }) => search.homeSearch);
  const isGetHomeSearch = useAppState(({ search }) => search.isGetHomeSearch);
  return { homeSearch, isGetHomeSearch };
}
