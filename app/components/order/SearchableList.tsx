import { Button } from 'app/components/kit/Button';
import { ControlledTextInput } from 'app/components/kit/ControlledTextInput';
import { Iconfont } from 'app/components/kit/Iconfont';
import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { FixedTextScale } from 'app/components/kit/textScale';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { useBackHandler } from 'app/core/navigation/backHandlers';
import type { FilterOption } from 'app/domain/order/channels';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { ChannelMenu } from './ChannelMenu';

/** The state of a seller's search for a buyer. The screen reloads its list whenever `searchCount` changes. */
export interface BuyerSearch {
  searchCount: number;
  options: readonly FilterOption[];
  selectedOption: FilterOption;
  selectOption: (choice: FilterOption) => void;
  /** The phone number in the search field. It may be incomplete. */
  mobile: string;
  changeMobile: (text: string) => void;
  search: () => void;
  clear: () => void;
}

interface SearchableListProps {
  search: BuyerSearch;
  hasMenu?: boolean;
  /** Keeps the filter menu open when the user searches. */
  keepsMenuOpen?: boolean;
  /** The list of results. */
  children: ReactNode;
}

/** A seller's list with a search bar: a filter menu, and a field for the buyer's phone number. */
export function SearchableList({
  search,
  hasMenu = true,
  keepsMenuOpen = false,
  children,
}: SearchableListProps) {
  const { searchCount, options, selectedOption, mobile } = search;
  // The value of `searchCount` when the menu was opened. A search changes it, which closes the menu by default.
  const [openedAtSearch, setOpenedAtSearch] = useState<number>();
  const isOpen = hasMenu && (keepsMenuOpen ? openedAtSearch !== undefined : openedAtSearch === searchCount);
  const close = () => setOpenedAtSearch(undefined);
  useBackHandler(isOpen ? close : undefined);
  return (
    <>
      <FixedTextScale>
        <View style={styles.row}>
          {hasMenu && (
            <TouchableOpacity
              style={styles.choice}
              aria-expanded={isOpen}
              onPress={() => setOpenedAtSearch(isOpen ? undefined : searchCount)}
            >
              <Text style={font.body}>{selectedOption.text}</Text>
              <Svg type="xiala" width={12} height={12} />
            </TouchableOpacity>
          )}
          <View style={styles.field}>
            <ControlledTextInput
              value={mobile}
              onChange={search.changeMobile}
              onFocus={close}
              onSubmitEditing={search.search}
              keyboardType="number-pad"
              returnKeyType="search"
              placeholder="请输入买家手机号"
              style={styles.input}
            />
            {mobile !== '' && (
              <TouchableOpacity hitSlop={space.md} onPress={search.clear} accessibilityLabel="清除">
                <Iconfont type="ic-delete-all" size={18} color={colors.inkOff} />
              </TouchableOpacity>
            )}
          </View>
          <Button size="small" type="primary" onClick={search.search}>
            查询
          </Button>
        </View>
      </FixedTextScale>
      <View style={styles.list}>
        {children}
        {isOpen && (
          <ChannelMenu
            options={options}
            selected={selectedOption.value}
            onSelect={(selected) => {
              close();
              search.selectOption(selected);
            }}
            onClose={close}
          />
        )}
      </View>
    </>
  );
}

const styles = createStyles({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    height: 48,
    paddingHorizontal: space.md,
    backgroundColor: colors.white,
  },
  choice: { flexDirection: 'row', alignItems: 'center', gap: space.xs, height: 44 },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 32,
    paddingHorizontal: space.sm,
    borderRadius: theme.radius_sm,
    backgroundColor: colors.background,
  },
  input: { flex: 1, paddingHorizontal: 0 },
  list: { flex: 1 },
});
