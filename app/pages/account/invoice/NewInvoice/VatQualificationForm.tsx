import type { FormState } from 'app/components/form/FormState';
import { LabeledFieldInput } from 'app/components/form/LabeledFieldInput';
import { normalizeTaxNumber } from 'app/components/kit/normalizeInput';
import { warnIfUploading } from 'app/components/upload/upload';
import type { ReactNode } from 'react';
import { InvoiceImageUpload } from './InvoiceImageUpload';
import { InvoiceStep } from './InvoiceStep';
import { type CompanyValues, companyRules } from './invoiceForm';

interface VatQualificationFormProps {
  form: FormState<CompanyValues>;
  onSubmit: (company: CompanyValues) => unknown;
  children: ReactNode;
}

const rows: [keyof typeof companyRules, string, string, number][] = [
  ['companyName', '单位名称', '请填写单位名称', 50],
  ['taxRegisterNo', '纳税人识别码', '请填写纳税人识别码', 20],
  ['registerAddress', '注册地址', '请填写注册地址', 50],
  ['registerPhone', '注册电话', '请填写注册电话', 20],
  ['registerBank', '开户银行', '请填写开户银行', 50],
  ['bankAccount', '开户账号', '请填写开户银行账号', 50],
];

/** First step of a VAT invoice title: the company's data. */
export const VatQualificationForm = ({ form, onSubmit, children }: VatQualificationFormProps) => (
  <InvoiceStep
    footer={
      <>
        <InvoiceImageUpload form={form} />
        {children}
      </>
    }
    buttonText="下一步"
    onPress={() => (warnIfUploading() ? undefined : form.submit(onSubmit))}
  >
    {rows.map(([name, label, placeholder, maxLength]) => (
      <LabeledFieldInput
        key={name}
        form={form}
        id={name}
        rules={companyRules[name]}
        placeholder={placeholder}
        maxLength={maxLength}
        normalize={name === 'taxRegisterNo' ? normalizeTaxNumber : undefined}
        isMultiline
      >
        {label}
      </LabeledFieldInput>
    ))}
  </InvoiceStep>
);
