import { AreaRow } from 'app/components/form/AreaRow';
import { LabeledFieldInput } from 'app/components/form/LabeledFieldInput';
import { useForm } from 'app/components/form/useForm';
import { Button } from 'app/components/kit/Button';
import { ListItem } from 'app/components/kit/ListItem';
import { Text } from 'app/components/kit/Text';
import { Toast } from 'app/components/overlay/Toast';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { useAppState } from 'app/core/store/hooks';
import type { InvoiceForm } from 'app/models/invoice';
import { type ReactNode, useState } from 'react';
import { InvoiceStep } from './InvoiceStep';
import {
  type CompanyValues,
  type MailingValues,
  mailingRules,
  toMailingValues,
  toVatInvoice,
} from './invoiceForm';

interface InvoiceAddressFormProps {
  company: CompanyValues;
  onSubmit: (title: InvoiceForm) => unknown;
  children: ReactNode;
}

const TIP =
  '请务必确认所填开票信息无误，避免给贵司带来损失！ 增值税发票将在您的订单签收后15个工作日内开具并寄出，请注意查收！ 如有问题，请咨询在线客服，祝您购物愉快！';

/** Second step of a VAT invoice title: the mailing address, prefilled with the default delivery address. */
export function InvoiceAddressForm({ company, onSubmit, children }: InvoiceAddressFormProps) {
  const defaultAddress = useAppState(({ invoice }) => invoice.defaultAddressInfo);
  const [initialValues] = useState(() => toMailingValues(defaultAddress));
  const [isStatic, setStatic] = useState(initialValues.area !== undefined);
  const form = useForm<MailingValues>(initialValues);

  const toggleStatic = () => {
    form.resetFields();
    setStatic(!isStatic);
  };
  const send = (mailing: MailingValues) => {
    const title = toVatInvoice(company, mailing);
    return typeof title === 'string' ? Toast.info(title) : onSubmit(title);
  };

  return (
    <InvoiceStep
      footer={
        <>
          {children}
          <Text numberOfLines={4} style={styles.tip}>
            {TIP}
          </Text>
        </>
      }
      buttonText="提交"
      onPress={() => form.submit(send)}
    >
      <ListItem
        extra={
          <Button type="primary" size="small" onClick={toggleStatic}>
            {isStatic ? '修改地址' : '使用默认地址'}
          </Button>
        }
      >
        {isStatic ? '默认寄送地址' : '修改地址'}:{' '}
      </ListItem>
      <LabeledFieldInput
        form={form}
        id="receiveUserName"
        rules={mailingRules.receiveUserName}
        staticItem={isStatic}
      >
        收件人
      </LabeledFieldInput>
      <LabeledFieldInput
        form={form}
        id="mobile"
        rules={mailingRules.mobile}
        staticItem={isStatic}
        keyboardType="phone-pad"
      >
        联系电话
      </LabeledFieldInput>
      <LabeledFieldInput
        form={form}
        id="phone"
        rules={mailingRules.phone}
        staticItem={isStatic}
        placeholder="请填写收货人固定电话"
        keyboardType="phone-pad"
      >
        固定电话
      </LabeledFieldInput>
      <AreaRow form={form} staticItem={isStatic} />
      <LabeledFieldInput
        form={form}
        id="detailAddress"
        rules={mailingRules.detailAddress}
        staticItem={isStatic}
      >
        具体地址
      </LabeledFieldInput>
    </InvoiceStep>
  );
}

const styles = createStyles({ tip: { ...font.note, margin: space.md, lineHeight: 18 } });
