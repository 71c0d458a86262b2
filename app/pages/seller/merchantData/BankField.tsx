import { BankSearchPopup } from 'app/components/bank/BankSearchPopup';
import { isRequired } from 'app/components/form/rules';
import { useField } from 'app/components/form/useForm';
import { useState } from 'react';
import type { FieldProps } from './FormSection';
import type { BankRow } from './formRows';
import { SelectRow } from './SelectRow';

export function BankField({ form, editable, row }: FieldProps<BankRow>) {
  const { value, setValue } = useField(form, row.id, { rules: row.rules });
  const [isSearching, setSearching] = useState(false);
  return (
    <>
      <SelectRow
        {...row}
        isRequired={isRequired(row.rules)}
        value={value?.bankName}
        onSelect={editable ? () => setSearching(true) : undefined}
      />
      <BankSearchPopup
        visible={isSearching}
        popUpHide={() => setSearching(false)}
        searchHandle={({ bankId, bankName }) => setValue({ bankId, bankName })}
      />
    </>
  );
}
