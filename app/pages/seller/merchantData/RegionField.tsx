import { AddressPopup } from 'app/components/address/AddressPopup/AddressPopup';
import { isRequired } from 'app/components/form/rules';
import { useField } from 'app/components/form/useForm';
import { Popup } from 'app/components/sheet/Popup';
import type { FieldProps } from './FormSection';
import type { RegionRow } from './formRows';
import { SelectRow } from './SelectRow';

/** Fills missing levels with the last one, because cities such as Dongguan have no districts. */
const toLevels = (path: readonly string[], levels: number) =>
  Array.from({ length: levels }, (_, level) => path[level] ?? path.at(-1));

export function RegionField({ form, editable, row }: FieldProps<RegionRow>) {
  const { value, setValue } = useField(form, row.id, { rules: row.rules });
  const openPicker = () =>
    void Popup.show(
      <AddressPopup
        title={row.title}
        level={row.levels}
        returnCityInfo={(names, ids) =>
          setValue({ names: toLevels(names, row.levels), ids: toLevels(ids.map(String), row.levels) })
        }
      />,
    );
  return (
    <SelectRow
      {...row}
      isRequired={isRequired(row.rules)}
      value={value?.names.join('')}
      onSelect={editable ? openPicker : undefined}
    />
  );
}
