import { AreaRow } from 'app/components/form/AreaRow';
import type { FormState } from 'app/components/form/FormState';
import { LabeledFieldInput } from 'app/components/form/LabeledFieldInput';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { Area } from 'app/domain/address';
import { View } from 'react-native';
import { type AddressValues, addressRules } from './addressForm';

interface AddressFieldsProps {
  form: FormState<AddressValues>;
  isForOrder?: boolean;
  /** The current region. The user can then only select another district of its city. */
  area?: Area;
}

/** The form fields of a delivery address. */
export const AddressFields = ({ form, ...region }: AddressFieldsProps) => (
  <View style={styles.form}>
    <LabeledFieldInput
      form={form}
      id="receiveUserName"
      rules={addressRules.receiveUserName}
      placeholder="请输入收货人姓名"
    >
      收货人
    </LabeledFieldInput>
    <LabeledFieldInput
      form={form}
      id="mobile"
      rules={addressRules.mobile}
      placeholder="请填写收货人手机号"
      keyboardType="phone-pad"
    >
      手机号
    </LabeledFieldInput>
    <LabeledFieldInput form={form} id="phone" placeholder="请填写收货人固定电话" keyboardType="phone-pad">
      固定电话
    </LabeledFieldInput>
    <AreaRow form={form} {...region} />
    <LabeledFieldInput
      form={form}
      id="detail"
      rules={addressRules.detail}
      placeholder="请输入详细地址"
      isMultiline
    >
      详细地址
    </LabeledFieldInput>
    <LabeledFieldInput
      form={form}
      id="postcode"
      rules={addressRules.postcode}
      placeholder="请输入邮政编码"
      keyboardType="numeric"
    >
      邮政编码
    </LabeledFieldInput>
  </View>
);

const styles = createStyles({ form: { backgroundColor: colors.white } });
