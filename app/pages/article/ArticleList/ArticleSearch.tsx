import { LateSpinner } from 'app/components/kit/LateSpinner';
import { RNModal } from 'app/components/kit/RNModal';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { SearchInput } from 'app/components/search/SearchInput';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors, space } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { Article } from 'app/records/article';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { matchIn } from './matchIn';
import { useArticleSearch } from './useArticleSearch';

interface ArticleSearchProps {
  visible: boolean;
  /** Searches this menu alone. */
  menuId?: Id;
  onClose: () => void;
}

/** Searches the articles while one types. */
export function ArticleSearch({ visible, menuId, onClose }: ArticleSearchProps) {
  const { top } = useSafeAreaInsets();
  const { navigate } = useNavigation();
  const { typed, type, isSearching, results } = useArticleSearch(menuId);
  const close = () => {
    onClose();
    type('');
  };
  const open = ({ id }: Article) => {
    close();
    return navigate('ArticleDetail', { id });
  };
  return (
    <RNModal visible={visible} onRequestClose={close}>
      <View style={[styles.window, { paddingTop: top + 6 }]}>
        <SearchInput
          iconLeft
          iconRight={false}
          onClear={() => type('')}
          wrapStyle={styles.bar}
          inputProps={{
            value: typed,
            onChangeText: type,
            placeholder: '有其他问题？搜一下哦',
            autoFocus: true,
            keyboardType: 'web-search',
            returnKeyType: 'search',
          }}
          right={
            <TouchableOpacity style={styles.cancel} onPress={close}>
              <Text style={font.body}>取消</Text>
            </TouchableOpacity>
          }
        />
        {typed !== '' && (
          <ScrollView style={styles.results}>
            {isSearching && <LateSpinner />}
            {!isSearching && results?.length === 0 && (
              <Text style={[styles.row, font.aside]}>暂无数据，请换个关键词搜索</Text>
            )}
            {results?.map((article) => (
              <TouchableOpacity key={article.id} style={styles.row} onPress={() => open(article)}>
                <FoundTitle title={article.name} typed={typed} />
              </TouchableOpacity>
            ))}
          </ScrollView>
        )}
      </View>
    </RNModal>
  );
}

function FoundTitle({ title, typed }: { title: string; typed: string }) {
  const { before, match, after } = matchIn(title, typed);
  return (
    <Text style={font.body}>
      {before}
      <Text style={styles.match}>{match}</Text>
      {after}
    </Text>
  );
}

const styles = createStyles({
  window: { ...StyleSheet.absoluteFill, backgroundColor: colors.white },
  bar: { width: 'auto', flexShrink: 0 },
  cancel: { paddingRight: space.md, paddingVertical: space.sm },
  results: { flex: 1, marginTop: 6 },
  row: {
    justifyContent: 'center',
    paddingVertical: space.md,
    marginHorizontal: space.md,
    ...getBorderStyle(),
  },
  match: { color: colors.red },
});
