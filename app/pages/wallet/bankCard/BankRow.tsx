import { BankSearchPopup } from 'app/components/bank/BankSearchPopup';
import { AntdFormItem } from 'app/components/form/antd/AntdFormItem';
import { keyboardDismiss } from 'app/core/device/keyboard';
import { useState } from 'react';
import type { CardControl } from './cardForm';
import { findBanks } from './findBanks';

/** Form row for selecting the bank of a card. */
export function BankRow({ control }: { control: CardControl }) {
  const [isSearching, setSearching] = useState(false);
  const search = () => {
    keyboardDismiss();
    setSearching(true);
  };
  return (
    <>
      <AntdFormItem
        control={control}
        name="bank"
        type="link"
        label="开户银行"
        placeholder="请输入开户银行关键词"
        formatValue={(bank) => bank?.bankName ?? ''}
        onPress={search}
      />
      <BankSearchPopup
        visible={isSearching}
        placeholder="请输入开户银行关键字"
        filterBanks={findBanks}
        popUpHide={() => setSearching(false)}
        searchHandle={({ id, bankId, bankName }) => control.setFieldValue('bank', { id, bankId, bankName })}
      />
    </>
  );
}
