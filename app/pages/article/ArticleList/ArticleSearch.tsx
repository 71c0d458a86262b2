import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { FullWindow } from 'app/components/overlay/FullWindow';
import { RNModal } from 'app/components/overlay/RNModal';
import { SearchInput } from 'app/components/search/SearchInput';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useHasElapsed } from 'app/core/useHasElapsed';
import type { Article } from 'app/domain/article';
import { type ReactNode, useState } from 'react';
import { ArticleSearchResults } from './ArticleSearchResults';

interface ArticleSearchProps {
  visible: boolean;
  /** Limits the search to this menu. */
  menuId?: Id;
  onClose: () => void;
}

/** Full-screen search that shows matching articles while the user types. */
export function ArticleSearch({ visible, menuId, onClose }: ArticleSearchProps) {
  const { navigate } = useNavigation();
  const [typed, setTyped] = useState('');
  const close = () => {
    onClose();
    setTyped('');
  };
  const open = ({ id }: Article) => {
    close();
    return navigate('ArticleDetail', { id });
  };
  return (
    <RNModal visible={visible} onRequestClose={close}>
      <FullWindow>
        <SearchInput
          iconLeft
          iconRight={false}
          onClear={() => setTyped('')}
          wrapStyle={styles.bar}
          inputProps={{
            value: typed,
            onChangeText: setTyped,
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
        {typed.trim() !== '' && (
          <Debounced key={typed}>
            <ArticleSearchResults searchText={typed} menuId={menuId} onOpen={open} />
          </Debounced>
        )}
      </FullWindow>
    </RNModal>
  );
}

const DEBOUNCE_MS = 500;

const Debounced = ({ children }: { children: ReactNode }) => useHasElapsed(DEBOUNCE_MS) && children;

const styles = createStyles({
  bar: { width: 'auto', flexShrink: 0, marginTop: 6 },
  cancel: { paddingRight: space.md, paddingVertical: space.sm },
});
