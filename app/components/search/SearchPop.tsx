import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { RNModal } from 'app/components/overlay/RNModal';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors } from 'app/components/style/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SearchInput } from './SearchInput';

interface SearchPopProps {
  visible: boolean;
  placeholder?: string;
  /** Called when the user searches, before `searchHandle`. Set `visible` to false in it. */
  popUpHide?: () => void;
  searchHandle: (search: { q: string }) => unknown;
}

/**
 * A search box that fills the window, for searches within a screen. The parent runs the search. To search for products,
 * use `SearchPopup`.
 */
export function SearchPop({
  visible,
  placeholder = '请输入关键字',
  popUpHide,
  searchHandle,
}: SearchPopProps) {
  const [q, setQ] = useState('');
  const { top } = useSafeAreaInsets();
  const search = () => {
    popUpHide?.();
    return searchHandle({ q });
  };
  return (
    <RNModal visible={visible}>
      <View style={styles.window}>
        <View style={[styles.bar, { paddingTop: top + 6 }]}>
          <SearchInput
            iconLeft
            iconRight={false}
            wrapStyle={styles.input}
            onClear={() => setQ('')}
            inputProps={{
              value: q,
              onChangeText: setQ,
              placeholder,
              autoFocus: true,
              keyboardType: 'web-search',
              returnKeyType: 'search',
              onSubmitEditing: search,
            }}
          />
          <TouchableOpacity hitSlop={12} onPress={search}>
            <Text style={styles.button}>搜索</Text>
          </TouchableOpacity>
        </View>
      </View>
    </RNModal>
  );
}

const styles = createStyles({
  window: { ...StyleSheet.absoluteFill, backgroundColor: colors.white },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingBottom: 6,
    paddingRight: 12,
    backgroundColor: colors.accent,
  },
  input: { flex: 1 },
  button: { ...font.body, color: colors.white },
});
