import { isRequired } from 'app/components/form/rules';
import { useField } from 'app/components/form/useForm';
import { Popup } from 'app/components/kit/Popup';
import { AddressPopup } from 'app/components/popups/AddressPopup/AddressPopup';
import type { FieldProps } from './FormRows';
import { PickedRow } from './PickedRow';
import type { PlaceRow } from './rows';

/** A city without districts, such as Dongguan, also stands for its district. */
const toLevels = (path: readonly string[], levels: number) =>
  Array.from({ length: levels }, (_, level) => path[level] ?? path.at(-1));

export function RegionField({ form, editable, row }: FieldProps<PlaceRow>) {
  const { value, setValue } = useField(form, row.id, { rules: row.rules });
  const choose = () =>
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
    <PickedRow
      {...row}
      isRequired={isRequired(row.rules)}
      value={value?.names.join('')}
      onChoose={editable ? choose : undefined}
    />
  );
}
