import { FullButton } from 'app/components/FullButton';
import { AreaRow } from 'app/components/form/AreaRow';
import { LabeledFieldInput } from 'app/components/form/LabeledFieldInput';
import { useField, useForm } from 'app/components/form/useForm';
import { Header } from 'app/components/Header';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { Checkbox } from 'app/components/kit/Checkbox';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/page';
import { useLoading } from 'app/core/store/hooks';
import type { ReceiverInfo } from 'app/records/address';
import { ScrollView, View } from 'react-native';
import type { AddressAim } from '../addressFilter';
import { type AddressValues, rulesOf, valuesOf } from './addressForm';
import { useSaveAddress } from './useSaveAddress';

export interface Params {
  type: 'add' | 'edit';
  /** The address to change. */
  addressMsg?: ReceiverInfo;
  /** What the address book was opened for. */
  forSelect?: AddressAim;
}

/** Makes a delivery address or changes one. */
export default function AddAddress({ params }: ScreenProps<Params>) {
  const { type, addressMsg, forSelect } = params;
  const form = useForm<AddressValues>(valuesOf(addressMsg));
  const isDefault = useField(form, 'isDefault', {});
  const save = useSaveAddress(addressMsg?.id, forSelect);
  const isSaving = useLoading('user/createReceiverInfo', 'user/updateReceiverInfo');
  return (
    <View style={styles.screen}>
      <Header headerTitle={type === 'add' ? '新建地址' : '编辑地址'} />
      <ScrollView keyboardShouldPersistTaps="handled">
        <View style={styles.form}>
          <LabeledFieldInput
            form={form}
            id="receiveUserName"
            rules={rulesOf.receiveUserName}
            placeholder="请输入收货人姓名"
          >
            收货人
          </LabeledFieldInput>
          <LabeledFieldInput
            form={form}
            id="mobile"
            rules={rulesOf.mobile}
            placeholder="请填写收货人手机号"
            keyboardType="phone-pad"
          >
            手机号
          </LabeledFieldInput>
          <LabeledFieldInput
            form={form}
            id="phone"
            placeholder="请填写收货人固定电话"
            keyboardType="phone-pad"
          >
            固定电话
          </LabeledFieldInput>
          <AreaRow form={form} isForOrder={forSelect === 'PreOrder'} />
          <LabeledFieldInput form={form} id="detail" rules={rulesOf.detail} placeholder="请输入详细地址">
            详细地址
          </LabeledFieldInput>
          <LabeledFieldInput
            form={form}
            id="postcode"
            rules={rulesOf.postcode}
            placeholder="请输入邮政编码"
            keyboardType="numeric"
          >
            邮政编码
          </LabeledFieldInput>
        </View>
        <Checkbox checked={!!isDefault.value} onChange={isDefault.setValue} style={styles.default}>
          设为默认地址
        </Checkbox>
      </ScrollView>
      <FullButton text="保存地址" onPress={() => form.submit(save)} />
      <ActivityIndicator animating={isSaving} />
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.ground },
  form: { backgroundColor: colors.white },
  default: { height: 44, marginTop: space.sm, paddingHorizontal: space.md, backgroundColor: colors.white },
});
