import { AsyncContent } from 'app/components/AsyncContent';
import { AddressFields } from 'app/components/address/AddressFields';
import { type AddressValues, recordOf, valuesOf } from 'app/components/address/addressForm';
import { alert } from 'app/components/dialog/alert';
import { useLateDialog } from 'app/components/dialog/useLateDialog';
import { FullButton } from 'app/components/FullButton';
import { useForm } from 'app/components/form/useForm';
import { Toast } from 'app/components/kit/Toast';
import { Screen } from 'app/components/Screen';
import { keyboardDismiss } from 'app/core/device/keyboard';
import type { Id } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import type { ScreenProps } from 'app/core/navigation/page';
import { useDispatch } from 'app/core/store/hooks';
import type { OrderReceiver } from 'app/records/order';
import { ScrollView } from 'react-native';
import { useOrder } from '../useOrder';
import { LOCKED } from '../useReceiverChange';

const DONE = '收货信息修改成功';

export interface Params {
  orderId: Id;
}

/** Sends an order to somebody else or elsewhere in its city, as long as it hasn't left. */
export default function UpdateReceiver({ params: { orderId } }: ScreenProps<Params>) {
  return (
    <Screen headerTitle="修改收货信息">
      <AsyncContent {...useOrder(orderId)}>
        {({ orderReceiverInfos }) => (
          <ReceiverForm orderId={orderId} receiver={orderReceiverInfos?.[0]?.receiverInfo} />
        )}
      </AsyncContent>
    </Screen>
  );
}

function ReceiverForm({ orderId, receiver }: { orderId: Id; receiver?: OrderReceiver }) {
  const dispatch = useDispatch();
  const { goBack } = useNavigation();
  const tell = useLateDialog();
  const form = useForm<AddressValues>(valuesOf(receiver));
  const send = async (values: AddressValues) => {
    const record = recordOf(values);
    if (typeof record === 'string') return Toast.info(record, 1);
    const { isDefault, ...receiverInfo } = record;
    const isTaken = await dispatch({ type: 'order/updateReceiverInfo', orderId, receiverInfo });
    if (!isTaken) return Toast.info(LOCKED);
    return tell(DONE, () => alert('提示', DONE, [{ text: '确定', type: 'primary', onPress: goBack }], false));
  };
  const submit = () => {
    keyboardDismiss();
    return form.submit(send);
  };
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled">
        <AddressFields form={form} area={receiver} />
      </ScrollView>
      <FullButton text="确认修改" onPress={submit} />
    </>
  );
}
