import { Modal } from 'app/components/dialog/Modal';
import { LabeledFieldInput } from 'app/components/form/LabeledFieldInput';
import { useForm } from 'app/components/form/useForm';
import { Image } from 'app/components/kit/Image';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { useDispatch } from 'app/core/store/hooks';
import type { LotteryDrawResult, PrizeReceiver } from 'app/domain/lottery';
import { useState } from 'react';
import { prizeFields } from './prizeForm';

interface PrizeModalProps {
  result: LotteryDrawResult;
  promotionId: Id;
  onClose: () => void;
}

/**
 * Asks the winner for their contact data. The form can't be closed until the data was sent or sending it has failed.
 */
export function PrizeModal({ result, promotionId, onClose }: PrizeModalProps) {
  const dispatch = useDispatch();
  const form = useForm<PrizeReceiver>();
  const [hasFailed, setFailed] = useState(false);
  const fields = (result.receiveTypes ?? []).flatMap((type) => prizeFields[type] ?? []);

  const send = async (typed: Partial<PrizeReceiver>) => {
    const params = { receiveUserName: '', mobile: '', email: '', detail: '', ...typed };
    try {
      await dispatch({ type: 'design/receiverPrizes', payload: { promotionId, params } });
    } catch (error) {
      setFailed(true);
      throw error;
    }
    onClose();
  };
  const confirm = { text: '确认', primary: true, onPress: () => form.submit(send) };
  return (
    <Modal visible footer={hasFailed ? [{ text: '关闭', onPress: onClose }, confirm] : [confirm]}>
      {/* Scrolls, because an open keyboard leaves too little space for all fields. */}
      <ScrollView style={styles.fieldList}>
        {!!result.image && <Image source={{ uri: result.image }} style={styles.image} />}
        <Text style={styles.title}>{`恭喜您获得${result.name ?? ''}`}</Text>
        {fields.map(({ name, label, rules }) => (
          <LabeledFieldInput
            key={name}
            form={form}
            id={name}
            rules={rules}
            keyboardType={name === 'mobile' ? 'phone-pad' : 'default'}
            accessibilityLabel={label}
            inputStyle={styles.input}
          >
            {label}
          </LabeledFieldInput>
        ))}
      </ScrollView>
    </Modal>
  );
}

const styles = createStyles({
  fieldList: { flexGrow: 0 },
  image: { alignSelf: 'center', width: 125, height: 125 },
  title: { ...font.title, marginVertical: space.md, textAlign: 'center' },
  input: { textAlign: 'left' },
});
