import type { FormState } from 'app/components/form/FormState';
import { inputStyles } from 'app/components/form/inputStyles';
import { LabeledFormRow } from 'app/components/form/LabeledFormRow';
import { StaticText } from 'app/components/form/StaticText';
import { useField } from 'app/components/form/useForm';
import { Arrow } from 'app/components/kit/Arrow';
import { Popup } from 'app/components/kit/Popup';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { SelectPopup } from 'app/components/popups/SelectPopup';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { keyboardDismiss } from 'app/core/device/keyboard';
import { channelConfig } from 'app/records/payment/banks';
import type { CardValues } from '../cardForm';

interface BankRowProps {
  form: FormState<CardValues>;
  /** Of a card that has paid before; nothing is to be chosen then. */
  knownBank?: string;
}

const NAME = '银行名称';

/** The bank of the card. */
export const BankRow = ({ form, knownBank }: BankRowProps) =>
  knownBank ? (
    <LabeledFormRow name={NAME} rightClass={styles.known}>
      <StaticText value={knownBank} />
    </LabeledFormRow>
  ) : (
    <BankChoice form={form} />
  );

function BankChoice({ form }: Pick<BankRowProps, 'form'>) {
  const { value, setValue } = useField(form, 'bankName', {
    rules: [{ required: true, message: '请选择银行平台' }],
    initialValue: channelConfig[0],
  });
  const choose = () => {
    keyboardDismiss();
    Popup.show(<SelectPopup title={NAME} list={channelConfig} selectedItem={value} onChange={setValue} />);
  };
  return (
    <TouchableOpacity style={inputStyles.inputWrap} onPress={choose} accessibilityLabel={NAME}>
      <Text style={inputStyles.inputLabel}>
        <Text style={inputStyles.required}>*</Text>
        {NAME}
      </Text>
      <Text style={styles.chosen}>{value?.label}</Text>
      <Arrow />
    </TouchableOpacity>
  );
}

const styles = createStyles({
  known: { justifyContent: 'flex-end' },
  chosen: { ...font.body, flex: 1, marginRight: space.xs, textAlign: 'right' },
});
