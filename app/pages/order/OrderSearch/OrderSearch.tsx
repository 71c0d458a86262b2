import { BackButton } from 'app/components/screen/BackButton';
import { HeaderButton } from 'app/components/screen/HeaderButton';
import { SearchInput } from 'app/components/search/SearchInput';
import { SearchLabelList } from 'app/components/search/SearchLabelList';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { keyboardDismiss } from 'app/core/device/keyboard';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useState } from 'react';
import { View } from 'react-native';
import { OrderRows } from '../OrderList/OrderRows';
import { useSearchHistory } from './useSearchHistory';

/** Searches the user's orders by order number or item name. */
export default function OrderSearch({ navigation }: ScreenProps) {
  const [text, setText] = useState('');
  const [submittedSearch, setSubmittedSearch] = useState({ term: '', times: 0 });
  const [isHistoryShown, setHistoryShown] = useState(true);
  const history = useSearchHistory();

  const search = (input: string) => {
    keyboardDismiss();
    setText(input);
    const term = input.trim();
    if (!term) return;
    setHistoryShown(false);
    setSubmittedSearch(({ times }) => ({ term, times: times + 1 }));
    history.remember(term);
  };
  return (
    <View style={styles.screen}>
      <SearchInput
        wrapStyle={styles.bar}
        iconLeft
        iconRight={false}
        onClear={() => setText('')}
        left={<BackButton onPress={navigation.goBack} />}
        right={<HeaderButton onPress={() => search(text)}>搜索</HeaderButton>}
        inputProps={{
          value: text,
          onChangeText: setText,
          onSubmitEditing: () => search(text),
          onFocus: () => setHistoryShown(true),
          autoFocus: true,
          returnKeyType: 'search',
          placeholder: '请输入商品名称/订单号查询',
        }}
      />
      {isHistoryShown && history.terms.length > 0 && (
        <View style={styles.history}>
          <SearchLabelList
            title="最近搜索"
            list={history.terms}
            labelClick={search}
            isDeleteBtn
            onDelete={history.forget}
          />
        </View>
      )}
      {submittedSearch.term !== '' && (
        <OrderRows
          key={submittedSearch.times}
          query={{ orderIdOrItemName: submittedSearch.term }}
          empty={{ text: '您还没有相关订单', emptyIconType: 'kongyemianQuanbudingdan' }}
        />
      )}
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.background },
  bar: { height: 45, paddingRight: space.md, backgroundColor: colors.white },
  history: { paddingTop: space.md, backgroundColor: colors.white },
});
