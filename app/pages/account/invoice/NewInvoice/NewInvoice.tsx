import { useForm } from 'app/components/form/useForm';
import { Checkbox } from 'app/components/kit/Checkbox';
import { SearchBar } from 'app/components/search/SearchBar';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { Tabs } from 'app/components/tabs/Tabs';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { TitleType } from 'app/domain/invoice';
import { useState } from 'react';
import { View } from 'react-native';
import { ElectronicInvoiceForm } from './ElectronicInvoiceForm';
import { InvoiceAddressForm } from './InvoiceAddressForm';
import type { CompanyValues, ElectronicValues, InvoiceTitleType } from './invoiceForm';
import { useCreateInvoice } from './useCreateInvoice';
import { VatQualificationForm } from './VatQualificationForm';

export interface Params {
  /** Set if the title is for an order. */
  forSelect?: 'PreOrder';
}

const tabs = [
  { key: 'electronic', title: '电子发票' },
  { key: 'tax', title: '增值税发票' },
];

/** Form for a new invoice title. A VAT invoice takes two steps: the company's data, then the mailing address. */
export default function NewInvoice({ navigation, params }: ScreenProps<Params>) {
  const [isVat, setVat] = useState(false);
  /** Set once the first step of a VAT invoice is complete. */
  const [company, setCompany] = useState<CompanyValues>();
  const [titleType, setTitleType] = useState<InvoiceTitleType>(TitleType.person);
  const [isDefault, setDefault] = useState(false);
  const electronicForm = useForm<ElectronicValues>();
  const companyForm = useForm<CompanyValues>();
  const create = useCreateInvoice(params, isDefault);

  const chooseTab = ({ key }: { key: string }) => {
    setVat(key === 'tax');
    setCompany(undefined);
  };
  const defaultRow = (
    <Checkbox checked={isDefault} onChange={setDefault} style={styles.default}>
      设为默认
    </Checkbox>
  );

  return (
    <View style={styles.screen}>
      <SearchBar leftIcon="ic-back" leftExecutionFunction={navigation.goBack} centerText="新增发票" />
      <Tabs tabs={tabs} onChange={chooseTab} />
      {!isVat && (
        <ElectronicInvoiceForm
          form={electronicForm}
          titleType={titleType}
          onTitleTypeChange={setTitleType}
          onSubmit={create}
        >
          {defaultRow}
        </ElectronicInvoiceForm>
      )}
      {isVat && !company && (
        <VatQualificationForm form={companyForm} onSubmit={setCompany}>
          {defaultRow}
        </VatQualificationForm>
      )}
      {isVat && company && (
        <InvoiceAddressForm company={company} onSubmit={create}>
          {defaultRow}
        </InvoiceAddressForm>
      )}
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.background },
  default: { height: 44, marginTop: space.sm, paddingHorizontal: space.md, backgroundColor: colors.white },
});
