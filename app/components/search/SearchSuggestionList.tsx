import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors, space } from 'app/components/style/theme';
import type { SearchSuggestion } from 'app/domain/search';
import { View } from 'react-native';
import { HighlightedText } from './HighlightedText';

interface SearchSuggestionListProps {
  homeSearch: readonly SearchSuggestion[];
  /** Whether suggestions are still loading. */
  isGetHomeSearch: boolean;
  searchWord: string;
  onSearch: (suggestion: SearchSuggestion) => unknown;
}

/** The suggestions for what the user has typed so far. */
export const SearchSuggestionList = ({
  homeSearch,
  isGetHomeSearch,
  searchWord,
  onSearch,
}: SearchSuggestionListProps) => (
  <ScrollView>
    {homeSearch.map((suggestion) => (
      <TouchableOpacity
        key={`${suggestion.jumpId} ${suggestion.suggest}`}
        style={styles.row}
        onPress={() => onSearch(suggestion)}
      >
        <HighlightedText text={suggestion.suggest} keyword={searchWord} />
      </TouchableOpacity>
    ))}
    {homeSearch.length === 0 && !isGetHomeSearch && (
      <View style={styles.row}>
        <Text style={styles.none}>暂无数据，请换个关键词搜索</Text>
      </View>
    )}
  </ScrollView>
);

const styles = createStyles({
  row: { height: 46, justifyContent: 'center', marginHorizontal: space.md, ...getBorderStyle() },
  none: { color: colors.inkSoft },
});
