import { useForm } from 'app/components/form/useForm';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { Button } from 'app/components/kit/Button';
import { ScrollView } from 'app/components/kit/ScrollView';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { InvoiceType } from 'app/domain/invoice';
import { AuditStatus, type O2OCustomerDetail, PayeeType } from 'app/domain/merchant';
import { getEditState } from 'app/domain/merchant/editState';
import { useState } from 'react';
import { View } from 'react-native';
import { AuditBanner } from './AuditBanner';
import { FormSection, SectionTitle } from './FormSection';
import { getAccountRows, getInvoiceRows, getMailingRows, getPersonRows } from './formRows';
import type { FormVariant } from './formVariant';
import { getInvoiceKind, getPayee, imageFields, type MerchantValues, toFormValues } from './merchantValues';
import { RadioRow } from './RadioRow';
import { useOpenAccountVerification } from './useOpenAccountVerification';
import { useSubmitMerchantData } from './useSubmitMerchantData';

export interface MerchantDataProps {
  shopId: Id;
  /** The data that the server had when the screen opened. */
  detail: O2OCustomerDetail;
  variant: FormVariant;
  /** Called after the data has been submitted for review. */
  onSubmitted: () => unknown;
  /**
   * Called after the payment platform has accepted the account data. By default, the verification of the account opens.
   */
  onAccountOpened?: () => unknown;
  /** Called by the cancel button. If omitted, there is no such button. */
  onCancel?: () => unknown;
}

const payees = [
  ['对公账户', PayeeType.company],
  ['私人账户', PayeeType.person],
] as const;
const invoiceKinds = [
  ['电子发票', InvoiceType.electronic],
  ['增值税专用发票', InvoiceType.vat],
] as const;

/**
 * The form for a shop's payment and invoice data. The status of their review decides what the owner can change and
 * submit.
 */
export function MerchantData({ detail, variant, onCancel, ...props }: MerchantDataProps) {
  const form = useForm<MerchantValues>(toFormValues(detail));
  const [payee, setPayee] = useState(() => getPayee(detail));
  const [invoiceKind, setInvoiceKind] = useState(() => getInvoiceKind(detail));
  const { current, isSending, submit } = useSubmitMerchantData({
    ...props,
    detail,
    form,
    variant,
    payee,
    invoiceKind,
  });
  const openVerification = useOpenAccountVerification();

  const { editable, crsBtn, cpcnBtn, nextBtn } = getEditState(current);
  const canChangePayee = editable && Number(current.status) !== AuditStatus.approved;
  const isCompany = payee === PayeeType.company;
  const changePayee = (next: PayeeType) => {
    const savedImages = imageFields.map((name) => [name, form.getFieldValue(name)]);
    form.resetFields();
    form.setFieldsValue(Object.fromEntries(savedImages));
    setPayee(next);
    setInvoiceKind(next === PayeeType.company ? InvoiceType.vat : InvoiceType.electronic);
  };

  const section = { form, editable };
  return (
    <View style={styles.screen}>
      <ScrollView>
        <AuditBanner detail={current} />
        <SectionTitle title="请选择收款账户类型" />
        <RadioRow
          label="收款账户类型"
          types={payees}
          type={payee}
          onChange={canChangePayee ? changePayee : undefined}
        />
        <FormSection {...section} title="店铺收款信息" rows={getAccountRows(payee, variant)} />
        <FormSection
          {...section}
          title={isCompany ? '法人信息' : '个人信息'}
          rows={getPersonRows(payee, variant)}
        />
        <FormSection {...section} title="店铺开票信息" rows={getInvoiceRows(payee, invoiceKind, variant)}>
          {isCompany && (
            <RadioRow
              label="开票类型"
              types={invoiceKinds}
              type={invoiceKind}
              onChange={editable ? setInvoiceKind : undefined}
            />
          )}
        </FormSection>
        {invoiceKind === InvoiceType.vat && (
          <FormSection {...section} title="发票邮寄信息" rows={getMailingRows(payee)} />
        )}
      </ScrollView>
      {(onCancel || crsBtn || cpcnBtn || nextBtn) && (
        <View style={styles.bar}>
          {onCancel && (
            <Button style={styles.button} onClick={onCancel}>
              取消
            </Button>
          )}
          {crsBtn && (
            <Button type="primary" style={styles.button} onClick={() => submit(0)}>
              确认提交
            </Button>
          )}
          {cpcnBtn && (
            <Button type="primary" style={styles.button} onClick={() => submit(1)}>
              企业认证
            </Button>
          )}
          {nextBtn && (
            <Button type="primary" style={styles.button} onClick={() => openVerification(payee)}>
              认证校验
            </Button>
          )}
        </View>
      )}
      <ActivityIndicator animating={isSending} />
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.background },
  bar: {
    flexDirection: 'row',
    gap: space.md,
    padding: space.sm,
    paddingHorizontal: space.md,
    borderTopWidth: 1,
    borderTopColor: colors.line,
    backgroundColor: colors.white,
  },
  button: { flex: 1 },
});
