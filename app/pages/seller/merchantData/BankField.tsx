import { BankSearchPopup } from 'app/components/bank/BankSearchPopup';
import { isRequired } from 'app/components/form/rules';
import { useField } from 'app/components/form/useForm';
import { useState } from 'react';
import type { FieldProps } from './FormRows';
import { PickedRow } from './PickedRow';
import type { BankRow } from './rows';

export function BankField({ form, editable, row }: FieldProps<BankRow>) {
  const { value, setValue } = useField(form, row.id, { rules: row.rules });
  const [isSearching, setSearching] = useState(false);
  return (
    <>
      <PickedRow
        {...row}
        isRequired={isRequired(row.rules)}
        value={value?.bankName}
        onChoose={editable ? () => setSearching(true) : undefined}
      />
      <BankSearchPopup
        visible={isSearching}
        popUpHide={() => setSearching(false)}
        searchHandle={({ bankId, bankName }) => setValue({ bankId, bankName })}
      />
    </>
  );
}
