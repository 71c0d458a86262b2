import type { FormState } from 'app/components/form/FormState';
import { LabeledFieldInput } from 'app/components/form/LabeledFieldInput';
import { LabeledFormRow } from 'app/components/form/LabeledFormRow';
import { StaticText } from 'app/components/form/StaticText';
import { Checkbox } from 'app/components/kit/Checkbox';
import { normalizeTaxNumber } from 'app/components/kit/normalizeInput';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import { TitleType } from 'app/domain/invoice';
import type { InvoiceForm } from 'app/models/invoice';
import type { ReactNode } from 'react';
import { InvoiceStep } from './InvoiceStep';
import {
  type ElectronicValues,
  electronicRules,
  type InvoiceTitleType,
  toElectronicInvoice,
} from './invoiceForm';

interface ElectronicInvoiceFormProps {
  form: FormState<ElectronicValues>;
  titleType: InvoiceTitleType;
  onTitleTypeChange: (titleType: InvoiceTitleType) => void;
  onSubmit: (title: InvoiceForm) => unknown;
  children: ReactNode;
}

const kinds = [
  ['个人', TitleType.person],
  ['企业', TitleType.company],
] as const;

/** Form for an electronic invoice, issued to a person or a company. */
export const ElectronicInvoiceForm = ({
  form,
  titleType,
  onTitleTypeChange,
  onSubmit,
  children,
}: ElectronicInvoiceFormProps) => (
  <InvoiceStep
    footer={children}
    buttonText="提交"
    onPress={() => form.submit((values) => onSubmit(toElectronicInvoice(values, titleType)))}
  >
    <LabeledFormRow name="发票类型" pre="" rightClass={styles.kinds}>
      {kinds.map(([name, kind]) => (
        <Checkbox key={kind} checked={kind === titleType} onChange={() => onTitleTypeChange(kind)}>
          {name}
        </Checkbox>
      ))}
    </LabeledFormRow>
    {titleType === TitleType.person ? (
      <LabeledFieldInput form={form} id="title" rules={electronicRules.title} placeholder="请输入抬头">
        发票抬头
      </LabeledFieldInput>
    ) : (
      <>
        <LabeledFieldInput
          form={form}
          id="companyName"
          rules={electronicRules.companyName}
          placeholder="请填写发票抬头"
        >
          发票抬头
        </LabeledFieldInput>
        <LabeledFieldInput
          form={form}
          id="taxRegisterNo"
          rules={electronicRules.taxRegisterNo}
          placeholder="纳税人识别码"
          normalize={normalizeTaxNumber}
        >
          纳税人识别码
        </LabeledFieldInput>
      </>
    )}
    <LabeledFormRow name="发票内容" pre="" rightClass={styles.kinds}>
      <StaticText value="商品明细" />
    </LabeledFormRow>
  </InvoiceStep>
);

const styles = createStyles({ kinds: { justifyContent: 'flex-end', gap: space.xl } });
