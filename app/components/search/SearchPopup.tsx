import { BackButton } from 'app/components/BackButton';
import { alert } from 'app/components/dialog/alert';
import { HeaderButton } from 'app/components/HeaderButton';
import { RNModal } from 'app/components/kit/RNModal';
import { ScrollView } from 'app/components/kit/ScrollView';
import { jumpToLink } from 'app/components/links/jumpToLink';
import { WholeWindow } from 'app/components/overlay/WholeWindow';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import { keyboardDismiss } from 'app/core/device/keyboard';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { wait } from 'app/core/wait';
import type { SearchQuery, SearchSuggestion } from 'app/records/search';
import { useEffect, useRef, useState } from 'react';
import { RisingView } from './RisingView';
import { SearchInput, type SearchInputHandle } from './SearchInput';
import { SearchLabelList } from './SearchLabelList';
import { SearchShortcuts } from './SearchShortcuts';
import { SearchSuggestionList } from './SearchSuggestionList';
import { useSuggestions } from './useSuggestions';

/** What is searched for: words, or a category. */
export type SearchScope = Pick<SearchQuery, 'q' | 'fcid'>;

interface SearchWindowProps {
  popUpHide: () => void;
  /** Takes the search in place of the results' screen. */
  searchHandle?: (scope: SearchScope) => unknown;
  /** The word that stands in the box at first. */
  serachValue?: string;
  /** The box comes in from the right. */
  slideAnimation?: boolean;
}

/** Where one types what to search for, over the whole window. */
export const SearchPopup = ({ visible, ...window }: SearchWindowProps & { visible: boolean }) => (
  <RNModal visible={visible} animationType="fade" onRequestClose={window.popUpHide}>
    <SearchWindow {...window} />
  </RNModal>
);

function SearchWindow({ popUpHide, searchHandle, serachValue = '', slideAnimation }: SearchWindowProps) {
  const navigation = useNavigation();
  const { preWord = '', preWordUrl } = useAppState(({ system }) => system['app.pre.word'].value);
  const [text, setText] = useState(serachValue);
  const word = text.trim();
  const suggestions = useSuggestions(word);
  const box = useRef<SearchInputHandle>(null);
  useEffect(() => box.current?.slideEnter(), []);

  /** The next screen comes in under the window while that fades. */
  const leaveFor = async (open: () => unknown) => {
    keyboardDismiss();
    popUpHide();
    await wait();
    await open();
  };
  const search = (scope: SearchScope) =>
    leaveFor(() => (searchHandle ? searchHandle(scope) : navigation.navigate('SearchList', scope)));
  const submit = () => {
    const q = word || preWord;
    return q === preWord && preWordUrl ? leaveFor(() => jumpToLink(preWordUrl, navigation)) : search({ q });
  };
  const choose = ({ suggest, jumpType, jumpId }: SearchSuggestion) =>
    jumpType === 1 || !jumpId
      ? search({ q: suggest })
      : leaveFor(() => navigation.navigate('Item', { itemId: jumpId }));

  return (
    <WholeWindow>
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
      {word ? (
        <SearchSuggestionList {...suggestions} searchWord={word} onSearch={choose} />
      ) : (
        <SearchOffers search={search} leaveFor={leaveFor} />
      )}
    </WholeWindow>
  );
}

interface SearchOffersProps {
  search: (scope: SearchScope) => unknown;
  leaveFor: (open: () => unknown) => unknown;
}

/** What can be searched for without typing. */
function SearchOffers({ search, leaveFor }: SearchOffersProps) {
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
    <RisingView>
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
          onImagePress={() => leaveFor(() => jumpToLink(adsUrl, navigation))}
          onCategoryPress={(fcid) => search({ fcid, q: '' })}
        />
      </ScrollView>
    </RisingView>
  );
}

const styles = createStyles({
  bar: { height: 45, paddingRight: space.md },
  offers: { paddingTop: 20 },
});
