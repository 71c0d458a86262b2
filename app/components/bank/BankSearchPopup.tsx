import { AsyncContent } from 'app/components/AsyncContent';
import { BackButton } from 'app/components/BackButton';
import { HeaderButton } from 'app/components/HeaderButton';
import { RNModal } from 'app/components/kit/RNModal';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { WholeWindow } from 'app/components/overlay/WholeWindow';
import { MarkedText } from 'app/components/search/MarkedText';
import { SearchInput } from 'app/components/search/SearchInput';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { space } from 'app/components/style/theme';
import { keyboardDismiss } from 'app/core/device/keyboard';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import type { Bank } from 'app/records/merchant';
import { useState } from 'react';
import { View } from 'react-native';

/** A bank under the name by which it is told from the others. */
type Offer = Bank & { shownName?: string };

interface BankSearchProps {
  popUpHide: () => void;
  searchHandle: (bank: Bank) => void;
  placeholder?: string;
  /** Answers the banks to offer for a word, or for none. */
  find?: (banks: readonly Bank[], word: string) => readonly Offer[];
}

/** Finds a bank by a part of its name, over the whole window. */
export const BankSearchPopup = ({ visible, ...search }: BankSearchProps & { visible: boolean }) => (
  <RNModal visible={visible} animationType="fade" onRequestClose={search.popUpHide}>
    <BankSearch {...search} />
  </RNModal>
);

/** Of so many banks nobody reads more without a word to look for. */
const OFFERED = 20;

function BankSearch({
  popUpHide,
  searchHandle,
  placeholder = '请输入开户银行',
  find = findBanks,
}: BankSearchProps) {
  const [word, setWord] = useState('');
  const banks = useActionRequest({ type: 'seller/getBankList' });
  const choose = (bank: Bank) => {
    keyboardDismiss();
    searchHandle(bank);
    popUpHide();
  };
  return (
    <WholeWindow>
      <SearchInput
        wrapStyle={styles.bar}
        iconRight={false}
        onClear={() => setWord('')}
        left={<BackButton onPress={popUpHide} />}
        right={<HeaderButton onPress={popUpHide}>取消</HeaderButton>}
        inputProps={{
          value: word,
          onChangeText: setWord,
          placeholder,
          autoFocus: true,
          keyboardType: 'web-search',
          returnKeyType: 'search',
        }}
      />
      <AsyncContent {...banks} empty={<NoBank />}>
        {(all) => <BankRows banks={find(all, word)} word={word} onChoose={choose} />}
      </AsyncContent>
    </WholeWindow>
  );
}

const findBanks = (banks: readonly Bank[], word: string) =>
  word ? banks.filter(({ bankName }) => bankName.includes(word)) : banks.slice(0, OFFERED);

interface BankRowsProps {
  banks: readonly Offer[];
  word: string;
  onChoose: (bank: Bank) => void;
}

const BankRows = ({ banks, word, onChoose }: BankRowsProps) => (
  <ScrollView>
    {banks.map((bank) => (
      <TouchableOpacity key={bank.id} style={styles.row} onPress={() => onChoose(bank)}>
        <MarkedText text={bank.shownName ?? bank.bankName} word={word} />
      </TouchableOpacity>
    ))}
    {banks.length === 0 && <NoBank />}
  </ScrollView>
);

const NoBank = () => (
  <View style={styles.row}>
    <Text style={font.aside}>暂无数据，请换个关键词搜索</Text>
  </View>
);

const styles = createStyles({
  bar: { flexShrink: 0, height: 45, paddingRight: space.md },
  row: { height: 44, justifyContent: 'center', marginHorizontal: space.md, ...getBorderStyle() },
});
