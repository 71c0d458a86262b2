import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { SearchBar } from 'app/components/search/SearchBar';
import { SearchPopup } from 'app/components/search/SearchPopup';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { useAppState } from 'app/core/store/hooks';
import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

const DEFAULT_WORD = '商品搜索';

interface CategorySearchHeaderProps {
  searchNavStyle?: StyleProp<ViewStyle>;
}

/** Looks like a search field and opens the search popup. Operators set the placeholder text. */
export function CategorySearchHeader({ searchNavStyle }: CategorySearchHeaderProps) {
  const { preWord } = useAppState(({ system }) => system['app.pre.word'].value);
  const word = preWord || DEFAULT_WORD;
  const [isSearching, setSearching] = useState<boolean>();
  return (
    <>
      <SearchBar
        centerFullScreen
        style={[styles.bar, searchNavStyle]}
        centerComponent={
          <TouchableOpacity
            style={styles.row}
            accessibilityLabel={`搜索 ${word}`}
            onPress={() => setSearching(true)}
          >
            <View style={styles.box}>
              <Iconfont type="sousuokuang_sousuo-" size="xxs" color={colors.inkFaint} />
              <Text style={styles.word}>{word}</Text>
            </View>
            <Iconfont type="ic-search" size={20} color={colors.ink} />
          </TouchableOpacity>
        }
      />
      {isSearching !== undefined && (
        <SearchPopup visible={isSearching} popUpHide={() => setSearching(false)} />
      )}
    </>
  );
}

const styles = createStyles({
  bar: { paddingHorizontal: space.md },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.md },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    height: 32,
    paddingHorizontal: space.md,
    borderRadius: theme.radius_xs,
    backgroundColor: colors.background,
  },
  word: { ...font.small, flex: 1, color: colors.inkFaint },
});
