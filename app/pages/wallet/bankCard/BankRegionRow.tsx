import { AddressPopup } from 'app/components/address/AddressPopup/AddressPopup';
import { AntdFormItem } from 'app/components/form/antd/AntdFormItem';
import { Popup } from 'app/components/sheet/Popup';
import type { Id } from 'app/core/id';
import type { BankRegion, CardControl } from './cardForm';

const TITLE = '请选择银行所在地';

/** A province without cities stands for its city too. */
function toBankRegion(names: string[], ids: Id[]): BankRegion {
  const [province, city = province] = names.map((name, level) => ({ name, id: ids[level] }));
  return [province, city];
}

/** Where a company has its account. */
export function BankRegionRow({ control }: { control: CardControl }) {
  const choose = () => {
    const chosen = control.getFieldValue('region');
    Popup.show(
      <AddressPopup
        title={TITLE}
        level={2}
        cityNames={chosen?.map(({ name }) => name)}
        cityIds={chosen?.map(({ id }) => id)}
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
      onPress={choose}
    />
  );
}
