import { AntdFormItem } from 'app/components/form/antd/AntdFormItem';
import { Popup } from 'app/components/kit/Popup';
import { AddressPopup } from 'app/components/popups/AddressPopup/AddressPopup';
import type { Id } from 'app/core/id';
import type { CardControl, Place } from './cardForm';

const TITLE = '请选择银行所在地';

/** A province without cities stands for its city too. */
function placeOf(names: string[], ids: Id[]): Place {
  const [province, city = province] = names.map((name, level) => ({ name, id: ids[level] }));
  return [province, city];
}

/** Where a company has its account. */
export function PlaceRow({ control }: { control: CardControl }) {
  const choose = () => {
    const chosen = control.getFieldValue('place');
    Popup.show(
      <AddressPopup
        title={TITLE}
        level={2}
        cityNames={chosen?.map(({ name }) => name)}
        cityIds={chosen?.map(({ id }) => id)}
        returnCityInfo={(names, ids) => control.setFieldValue('place', placeOf(names, ids))}
      />,
    );
  };
  return (
    <AntdFormItem
      control={control}
      name="place"
      type="link"
      label="银行所在地"
      placeholder={TITLE}
      textOf={(place) => place?.map(({ name }) => name).join('') ?? ''}
      onPress={choose}
    />
  );
}
