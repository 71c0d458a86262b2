import { Arrow } from 'app/components/kit/Arrow';
import { OptionalTouchable } from 'app/components/kit/OptionalTouchable';
import { Popup } from 'app/components/kit/Popup';
import { Text } from 'app/components/kit/Text';
import { AddressPopup } from 'app/components/popups/AddressPopup/AddressPopup';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import type { Area } from 'app/records/address';
import type { FormState } from './FormState';
import { inputStyles } from './inputStyles';
import { required } from './rules';
import { useField } from './useForm';

interface WithArea {
  area?: Area;
}

interface AreaRowProps<Values extends WithArea> {
  form: FormState<Values>;
  /** Offers only the regions that the current partner shop delivers to. */
  isForOrder?: boolean;
  /** The region as it was: only another district of its city can be chosen. */
  area?: Area;
  /** Shows the region and doesn't let it be changed. */
  staticItem?: boolean;
}

const NONE = '请选择所在地区';
const rules = [required(NONE)];

function areaOf(names: string[], ids: Id[]): Area {
  const [province = '', city = '', region = '', street = ''] = names;
  const [provinceId = '', cityId = '', regionId = '', streetId = ''] = ids;
  return { province, provinceId, city, cityId, region, regionId, street, streetId };
}

/** Opens the picker on the last level that is known. */
function withinCityOf({ province, provinceId, city, cityId, region, regionId }: Area) {
  const levels = [
    { name: province, id: provinceId },
    { name: city, id: cityId },
    { name: region, id: regionId },
  ];
  const gap = levels.findIndex(({ name, id }) => !name || !id);
  const known = gap < 0 ? levels : levels.slice(0, gap);
  return {
    cityNames: known.map(({ name }) => name),
    cityIds: known.map(({ id }) => id),
    currentLevel: Math.max(0, known.length - 1),
    changeLevels: [levels.length],
  };
}

/** The row of the region; only the region picker fills it. */
export function AreaRow<Values extends WithArea>({
  form,
  isForOrder,
  area,
  staticItem,
}: AreaRowProps<Values>) {
  const { value, setValue } = useField(form as unknown as FormState<WithArea>, 'area', { rules });
  const choose = () => {
    Popup.show(
      <AddressPopup
        title={NONE}
        from={isForOrder ? 'preview' : ''}
        {...(area && withinCityOf(area))}
        returnCityInfo={(names, ids) => setValue(areaOf(names, ids))}
      />,
    );
  };
  const text = value && [value.province, value.city, value.region, value.street].filter(Boolean).join(' ');
  return (
    <OptionalTouchable
      style={inputStyles.inputWrap}
      onPress={staticItem ? undefined : choose}
      accessibilityLabel="所在地区"
    >
      <Text style={inputStyles.inputLabel}>
        <Text style={inputStyles.required}>*</Text>所在地区
      </Text>
      <Text style={[styles.area, !text && styles.none]}>{text || NONE}</Text>
      {!staticItem && <Arrow />}
    </OptionalTouchable>
  );
}

const styles = createStyles({
  area: { ...font.body, flex: 1, marginRight: space.sm, textAlign: 'right' },
  none: { color: colors.inkSoft },
});
