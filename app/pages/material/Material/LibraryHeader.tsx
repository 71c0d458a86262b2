import { Iconfont } from 'app/components/kit/Iconfont';
import { navBarStyles } from 'app/components/kit/NavBar';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { FixedTextScale } from 'app/components/kit/textScale';
import { Header } from 'app/components/screen/Header';
import { SearchInput } from 'app/components/search/SearchInput';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { useState } from 'react';
import { View } from 'react-native';

interface SearchFieldProps {
  onSearch: (text: string) => void;
  /** Called when the user clears the text. */
  onClear: () => void;
  onCancel: () => void;
}

interface LibraryHeaderProps extends SearchFieldProps {
  isSearching: boolean;
  onOpenSearch: () => void;
}

/** The title bar, or a search field while searching. */
export function LibraryHeader({ isSearching, onOpenSearch, ...search }: LibraryHeaderProps) {
  if (isSearching) return <SearchField {...search} />;
  return (
    <Header
      headerTitle="素材库"
      rightButton={
        <TouchableOpacity hitSlop={space.sm} onPress={onOpenSearch} accessibilityLabel="搜索">
          <Iconfont type="ic_search_M" size={17} color={colors.ink} />
        </TouchableOpacity>
      }
    />
  );
}

function SearchField({ onSearch, onClear, onCancel }: SearchFieldProps) {
  const [text, setText] = useState('');
  return (
    <FixedTextScale>
      <View style={navBarStyles.navbar}>
        <SearchInput
          iconLeft
          iconRight={false}
          onClear={() => {
            setText('');
            onClear();
          }}
          inputProps={{
            value: text,
            placeholder: '请输入素材标题',
            autoFocus: true,
            returnKeyType: 'search',
            onChangeText: setText,
            onSubmitEditing: () => onSearch(text),
          }}
          right={
            <TouchableOpacity style={styles.cancel} onPress={onCancel}>
              <Text style={font.body}>取消</Text>
            </TouchableOpacity>
          }
        />
      </View>
    </FixedTextScale>
  );
}

const styles = createStyles({
  cancel: { height: 44, justifyContent: 'center', paddingRight: space.md },
});
