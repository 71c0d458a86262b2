import { alert } from 'app/components/dialog/alertDialog';
import { ScrollView } from 'app/components/kit/ScrollView';
import { jumpToLink } from 'app/components/links/jumpToLink';
import { FullWindow } from 'app/components/overlay/FullWindow';
import { RNModal } from 'app/components/overlay/RNModal';
import { BackButton } from 'app/components/screen/BackButton';
import { HeaderButton } from 'app/components/screen/HeaderButton';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import { keyboardDismiss } from 'app/core/device/keyboard';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { wait } from 'app/core/wait';
import type { SearchQuery, SearchSuggestion } from 'app/domain/search';
import { useEffect, useRef, useState } from 'react';
import { SearchInput, type SearchInputHandle } from './SearchInput';
import { SearchLabelList } from './SearchLabelList';
import { SearchShortcuts } from './SearchShortcuts';
import { SearchSuggestionList } from './SearchSuggestionList';
import { SlideUpView } from './SlideUpView';
import { useSearchSuggestions } from './useSearchSuggestions';

/** What to search for: keywords, or a category. */
export type SearchScope = Pick<SearchQuery, 'q' | 'fcid'>;

interface SearchWindowProps {
  popUpHide: () => void;
  /** Called with the search. By default it opens the search results. */
  searchHandle?: (scope: SearchScope) => unknown;
  /** Initial text of the search box. */
  serachValue?: string;
  /** Slides the search box in from the right. */
  slideAnimation?: boolean;
}

/** The search for products, which fills the window. */
export const SearchPopup = ({ visible, ...window }: SearchWindowProps & { visible: boolean }) => (
  <RNModal visible={visible} animationType="fade" onRequestClose={window.popUpHide}>
    <SearchWindow {...window} />
  </RNModal>
);

function SearchWindow({ popUpHide, searchHandle, serachValue = '', slideAnimation }: SearchWindowProps) {
  const navigation = useNavigation();
  const { preWord = '', preWordUrl } = useAppState(({ system }) => system['app.pre.word'].value);
  const [text, setText] = useState(serachValue);
  const keyword = text.trim();
  const suggestions = useSearchSuggestions(keyword);
  const box = useRef<SearchInputHandle>(null);
  useEffect(() => box.current?.slideEnter(), []);

  /** Closes the search first, so that the next screen appears behind it while it fades out. */
  const closeAndOpen = async (open: () => unknown) => {
    keyboardDismiss();
    popUpHide();
    await wait();
    await open();
  };
  const search = (scope: SearchScope) =>
    closeAndOpen(() => (searchHandle ? searchHandle(scope) : navigation.navigate('SearchList', scope)));
  const submit = () => {
    const q = keyword || preWord;
    return q === preWord && preWordUrl
      ? closeAndOpen(() => jumpToLink(preWordUrl, navigation))
      : search({ q });
  };
  const choose = ({ suggest, jumpType, jumpId }: SearchSuggestion) =>
    jumpType === 1 || !jumpId
      ? search({ q: suggest })
      : closeAndOpen(() => navigation.navigate('Item', { itemId: jumpId }));

  return (
    <FullWindow>
      <SearchInput
        ref={box}
        slideAnimation={slideAnimation}
        wrapStyle={styles.bar}
        iconLeft
        iconRight={false}
        onClear={() => setText('')}
        left={<BackButton onPress={popUpHide} />}
        right={<HeaderButton onPress={submit}>搜索</HeaderButton>}
        inputProps={{
          value: text,
          onChangeText: setText,
          onSubmitEditing: submit,
          autoFocus: true,
          keyboardType: 'web-search',
          returnKeyType: 'search',
          ...(preWord && { placeholder: preWord }),
        }}
      />
      {keyword ? (
        <SearchSuggestionList {...suggestions} searchWord={keyword} onSearch={choose} />
      ) : (
        <SearchStartPage search={search} closeAndOpen={closeAndOpen} />
      )}
    </FullWindow>
  );
}

interface SearchStartPageProps {
  search: (scope: SearchScope) => unknown;
  closeAndOpen: (open: () => unknown) => unknown;
}

/** Keywords and categories to search for, shown until the user starts typing. */
function SearchStartPage({ search, closeAndOpen }: SearchStartPageProps) {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const { pageType, img, adsUrl } = useAppState(({ system }) => system['app.pre.word'].value);
  const hotSearchLabel = useAppState((state) => state.search.hotSearchLabel);
  const historySearch = useAppState((state) => state.search.historySearch);
  const categoryFavour = useAppState((state) => state.search.categoryFavour);

  useEffect(() => {
    void dispatch({ type: 'search/getHotSearchLabel' });
    void dispatch({ type: 'search/getHistorySearch' });
    if (pageType) void dispatch({ type: 'search/getCategoryFavour', payload: { ids: pageType } });
  }, [dispatch, pageType]);

  const searchLabel = (q: string) => search({ q });
  const clearHistory = () =>
    alert('', '确认清除历史搜索吗？', [
      { text: '取消' },
      { text: '确定', type: 'warning', onPress: () => dispatch({ type: 'search/clearHistorySearch' }) },
    ]);
  return (
    <SlideUpView>
      <ScrollView contentContainerStyle={styles.offers}>
        <SearchLabelList title="热门搜索" list={hotSearchLabel} labelClick={searchLabel} />
        <SearchLabelList
          title="最近搜索"
          list={historySearch}
          labelClick={searchLabel}
          isDeleteBtn
          onDelete={clearHistory}
        />
        <SearchShortcuts
          categoryFavour={pageType ? categoryFavour : []}
          image={img}
          onImagePress={() => closeAndOpen(() => jumpToLink(adsUrl, navigation))}
          onCategoryPress={(fcid) => search({ fcid, q: '' })}
        />
      </ScrollView>
    </SlideUpView>
  );
}

const styles = createStyles({
  bar: { height: 45, paddingRight: space.md },
  offers: { paddingTop: 20 },
});
