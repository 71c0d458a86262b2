import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { FullWindow } from 'app/components/overlay/FullWindow';
import { RNModal } from 'app/components/overlay/RNModal';
import { BackButton } from 'app/components/screen/BackButton';
import { HeaderButton } from 'app/components/screen/HeaderButton';
import { HighlightedText } from 'app/components/search/HighlightedText';
import { SearchInput } from 'app/components/search/SearchInput';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { space } from 'app/components/style/theme';
import { keyboardDismiss } from 'app/core/device/keyboard';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import type { Bank } from 'app/domain/merchant';
import { useState } from 'react';
import { View } from 'react-native';

/** A bank. If several have the same name, `shownName` distinguishes them. */
type BankOption = Bank & { shownName?: string };

interface BankSearchProps {
  popUpHide: () => void;
  searchHandle: (bank: Bank) => void;
  placeholder?: string;
  /** Returns the banks to list for the search text, which is empty at first. */
  filterBanks?: (banks: readonly Bank[], keyword: string) => readonly BankOption[];
}

/** Full-screen search for a bank by name. */
export const BankSearchPopup = ({ visible, ...search }: BankSearchProps & { visible: boolean }) => (
  <RNModal visible={visible} animationType="fade" onRequestClose={search.popUpHide}>
    <BankSearch {...search} />
  </RNModal>
);

/** How many banks to list before the user types anything. */
const MAX_SUGGESTIONS = 20;

function BankSearch({
  popUpHide,
  searchHandle,
  placeholder = '请输入开户银行',
  filterBanks = findBanks,
}: BankSearchProps) {
  const [keyword, setKeyword] = useState('');
  const banks = useActionRequest({ type: 'seller/getBankList' });
  const choose = (bank: Bank) => {
    keyboardDismiss();
    searchHandle(bank);
    popUpHide();
  };
  return (
    <FullWindow>
      <SearchInput
        wrapStyle={styles.bar}
        iconRight={false}
        onClear={() => setKeyword('')}
        left={<BackButton onPress={popUpHide} />}
        right={<HeaderButton onPress={popUpHide}>取消</HeaderButton>}
        inputProps={{
          value: keyword,
          onChangeText: setKeyword,
          placeholder,
          autoFocus: true,
          keyboardType: 'web-search',
          returnKeyType: 'search',
        }}
      />
      <AsyncContent {...banks} empty={<NoBankFound />}>
        {(all) => <BankRows banks={filterBanks(all, keyword)} keyword={keyword} onSelect={choose} />}
      </AsyncContent>
    </FullWindow>
  );
}

const findBanks = (banks: readonly Bank[], keyword: string) =>
  keyword ? banks.filter(({ bankName }) => bankName.includes(keyword)) : banks.slice(0, MAX_SUGGESTIONS);

interface BankRowsProps {
  banks: readonly BankOption[];
  keyword: string;
  onSelect: (bank: Bank) => void;
}

const BankRows = ({ banks, keyword, onSelect }: BankRowsProps) => (
  <ScrollView>
    {banks.map((bank) => (
      <TouchableOpacity key={bank.id} style={styles.row} onPress={() => onSelect(bank)}>
        <HighlightedText text={bank.shownName ?? bank.bankName} keyword={keyword} />
      </TouchableOpacity>
    ))}
    {banks.length === 0 && <NoBankFound />}
  </ScrollView>
);

const NoBankFound = () => (
  <View style={styles.row}>
    <Text style={font.aside}>暂无数据，请换个关键词搜索</Text>
  </View>
);

const styles = createStyles({
  bar: { flexShrink: 0, height: 45, paddingRight: space.md },
  row: { height: 44, justifyContent: 'center', marginHorizontal: space.md, ...getBorderStyle() },
});
