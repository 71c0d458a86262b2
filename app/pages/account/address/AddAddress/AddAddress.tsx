import { AddressFields } from 'app/components/address/AddressFields';
import { type AddressValues, toFormValues } from 'app/components/address/addressForm';
import { useField, useForm } from 'app/components/form/useForm';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { Checkbox } from 'app/components/kit/Checkbox';
import { FullButton } from 'app/components/kit/FullButton';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useLoading } from 'app/core/store/hooks';
import type { ReceiverInfo } from 'app/domain/address';
import { ScrollView } from 'react-native';
import type { AddressPurpose } from '../getAddressFilter';
import { useSaveAddress } from './useSaveAddress';

export interface Params {
  type: 'add' | 'edit';
  /** The address to edit; undefined for a new one. */
  addressMsg?: ReceiverInfo;
  /** The purpose of the address book that opened this form. */
  forSelect?: AddressPurpose;
}

/** Form for a new or existing delivery address. */
export default function AddAddress({ params }: ScreenProps<Params>) {
  const { type, addressMsg, forSelect } = params;
  const form = useForm<AddressValues>(toFormValues(addressMsg));
  const isDefault = useField(form, 'isDefault', {});
  const save = useSaveAddress(addressMsg?.id, forSelect);
  const isSaving = useLoading('user/createReceiverInfo', 'user/updateReceiverInfo');
  return (
    <Screen headerTitle={type === 'edit' ? '编辑地址' : '新建地址'}>
      <ScrollView keyboardShouldPersistTaps="handled">
        <AddressFields form={form} isForOrder={forSelect === 'PreOrder'} />
        <Checkbox checked={!!isDefault.value} onChange={isDefault.setValue} style={styles.default}>
          设为默认地址
        </Checkbox>
      </ScrollView>
      <FullButton text="保存地址" onPress={() => form.submit(save)} />
      <ActivityIndicator animating={isSaving} />
    </Screen>
  );
}

const styles = createStyles({
  default: { height: 44, marginTop: space.sm, paddingHorizontal: space.md, backgroundColor: colors.white },
});
