import type { FormState } from 'app/components/form/FormState';
import { LabeledFormRow } from 'app/components/form/LabeledFormRow';
import { required } from 'app/components/form/rules';
import { SelectField } from 'app/components/form/SelectField';
import { StaticText } from 'app/components/form/StaticText';
import { useField } from 'app/components/form/useForm';
import { createStyles } from 'app/components/style/createStyles';
import { channelConfig } from 'app/domain/payment/banks';
import type { PaymentCardValues } from '../paymentCardForm';

interface BankRowProps {
  form: FormState<PaymentCardValues>;
  /** The bank of a card that was used before. If set, the buyer can't select another one. */
  knownBank?: string;
}

const BANK_NAME_LABEL = '银行名称';

/** Shows or selects the bank that issued the card. */
export const BankRow = ({ form, knownBank }: BankRowProps) =>
  knownBank ? (
    <LabeledFormRow name={BANK_NAME_LABEL} rightClass={styles.known}>
      <StaticText value={knownBank} />
    </LabeledFormRow>
  ) : (
    <BankSelect form={form} />
  );

function BankSelect({ form }: Pick<BankRowProps, 'form'>) {
  const { value, setValue } = useField(form, 'bankName', {
    rules: [required('请选择银行平台')],
    initialValue: channelConfig[0],
  });
  return <SelectField name={BANK_NAME_LABEL} list={channelConfig} value={value} onChange={setValue} />;
}

const styles = createStyles({ known: { justifyContent: 'flex-end' } });
