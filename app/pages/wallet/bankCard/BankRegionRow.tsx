import { AddressPopup } from 'app/components/address/AddressPopup/AddressPopup';
import { AntdFormItem } from 'app/components/form/antd/AntdFormItem';
import { Popup } from 'app/components/sheet/Popup';
import type { Id } from 'app/core/id';
import type { BankRegion, CardControl } from './cardForm';

const TITLE = '请选择银行所在地';

/** Uses the province as the city if the user selected a province without cities. */
function toBankRegion(names: string[], ids: Id[]): BankRegion {
  const [province, city = province] = names.map((name, level) => ({ name, id: ids[level] }));
  return [province, city];
}

/** Form row for the region where a company has its bank account. */
export function BankRegionRow({ control }: { control: CardControl }) {
  const openPicker = () => {
    const selected = control.getFieldValue('region');
    Popup.show(
      <AddressPopup
        title={TITLE}
        level={2}
        cityNames={selected?.map(({ name }) => name)}
        cityIds={selected?.map(({ id }) => id)}
        returnCityInfo={(names, ids) => control.setFieldValue('region', toBankRegion(names, ids))}
      />,
    );
  };
  return (
    <AntdFormItem
      control={control}
      name="region"
      type="link"
      label="银行所在地"
      placeholder={TITLE}
      formatValue={(region) => region?.map(({ name }) => name).join('') ?? ''}
      onPress={openPicker}
    />
  );
}
