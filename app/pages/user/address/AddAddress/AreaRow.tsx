import type { FormState } from 'app/components/form/FormState';
import { inputStyles } from 'app/components/form/inputStyles';
import { useField } from 'app/components/form/useForm';
import { Arrow } from 'app/components/kit/Arrow';
import { Popup } from 'app/components/kit/Popup';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { AddressPopup } from 'app/components/popups/AddressPopup/AddressPopup';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { keyboardDismiss } from 'app/core/device/keyboard';
import type { Id } from 'app/core/id';
import type { AddressValues, Area } from './addressForm';

interface AreaRowProps {
  form: FormState<AddressValues>;
  /** Offers only the regions that the current partner shop delivers to. */
  isForOrder: boolean;
}

const NONE = '请选择所在地区';
const rules = [{ required: true, message: NONE }];

function areaOf(names: string[], ids: Id[]): Area {
  const [province = '', city = '', region = '', street = ''] = names;
  const [provinceId = '', cityId = '', regionId = '', streetId = ''] = ids;
  return { province, provinceId, city, cityId, region, regionId, street, streetId };
}

/** The row of the region; only the region picker fills it. */
export function AreaRow({ form, isForOrder }: AreaRowProps) {
  const { value, setValue } = useField(form, 'area', { rules });
  const choose = () => {
    keyboardDismiss();
    Popup.show(
      <AddressPopup
        title={NONE}
        from={isForOrder ? 'preview' : ''}
        returnCityInfo={(names, ids) => setValue(areaOf(names, ids))}
      />,
    );
  };
  const text = value && [value.province, value.city, value.region, value.street].filter(Boolean).join(' ');
  return (
    <TouchableOpacity style={inputStyles.inputWrap} onPress={choose} accessibilityLabel="所在地区">
      <Text style={inputStyles.inputLabel}>
        <Text style={inputStyles.required}>*</Text>所在地区
      </Text>
      <Text style={[styles.area, !text && styles.none]}>{text || NONE}</Text>
      <Arrow />
    </TouchableOpacity>
  );
}

const styles = createStyles({
  area: { ...font.body, flex: 1, marginRight: space.xs, textAlign: 'right' },
  none: { color: colors.inkSoft },
});
