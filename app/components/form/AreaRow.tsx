import { AddressPopup } from 'app/components/address/AddressPopup/AddressPopup';
import { Arrow } from 'app/components/kit/Arrow';
import { OptionalTouchable } from 'app/components/kit/OptionalTouchable';
import { Text } from 'app/components/kit/Text';
import { Popup } from 'app/components/sheet/Popup';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import type { Area } from 'app/domain/address';
import type { FormState } from './FormState';
import { inputStyles } from './inputStyles';
import { required } from './rules';
import { useField } from './useForm';

interface AreaValues {
  area?: Area;
}

interface AreaRowProps<Values extends AreaValues> {
  form: FormState<Values>;
  /** Lists only the regions that the current partner shop delivers to. */
  isForOrder?: boolean;
  /** The current region. The user can then only select another district of its city. */
  area?: Area;
  /** Shows the region as text that can't be changed. */
  staticItem?: boolean;
}

const PLACEHOLDER = '请选择所在地区';
const rules = [required(PLACEHOLDER)];

function toArea(names: string[], ids: Id[]): Area {
  const [province = '', city = '', region = '', street = ''] = names;
  // For a city without districts, such as Dongguan, also use the city's ID as that of the district, because deliveries
  // depend on it.
  const [provinceId = '', cityId = '', regionId = cityId, streetId = ''] = ids;
  return { province, provinceId, city, cityId, region, regionId, street, streetId };
}

/** Returns the props that open the region picker at the last known level of the region. */
function getPickerProps({ province, provinceId, city, cityId, region, regionId }: Area) {
  const levels = [
    { name: province, id: provinceId },
    { name: city, id: cityId },
    { name: region, id: regionId },
  ];
  const firstMissing = levels.findIndex(({ name, id }) => !name || !id);
  const selectedLevels = firstMissing < 0 ? levels : levels.slice(0, firstMissing);
  return {
    cityNames: selectedLevels.map(({ name }) => name),
    cityIds: selectedLevels.map(({ id }) => id),
    currentLevel: Math.max(0, selectedLevels.length - 1),
    changeLevels: [levels.length],
  };
}

/** A form row for a region. Tapping it opens the region picker. */
export function AreaRow<Values extends AreaValues>({
  form,
  isForOrder,
  area,
  staticItem,
}: AreaRowProps<Values>) {
  const { value, setValue } = useField(form as unknown as FormState<AreaValues>, 'area', { rules });
  const choose = () => {
    Popup.show(
      <AddressPopup
        title={PLACEHOLDER}
        from={isForOrder ? 'preview' : ''}
        {...(area && getPickerProps(area))}
        returnCityInfo={(names, ids) => setValue(toArea(names, ids))}
      />,
    );
  };
  const text = value && [value.province, value.city, value.region, value.street].filter(Boolean).join(' ');
  return (
    <OptionalTouchable
      style={inputStyles.inputWrap}
      onPress={staticItem ? undefined : choose}
      accessibilityLabel={`所在地区 ${text || PLACEHOLDER}`}
    >
      <Text style={inputStyles.inputLabel}>
        <Text style={inputStyles.required}>*</Text>所在地区
      </Text>
      <Text style={[styles.area, !text && styles.none]}>{text || PLACEHOLDER}</Text>
      {!staticItem && <Arrow />}
    </OptionalTouchable>
  );
}

const styles = createStyles({
  area: { ...font.body, flex: 1, marginRight: space.sm, textAlign: 'right' },
  none: { color: colors.inkFaint },
});
