import { AddressFields } from 'app/components/address/AddressFields';
import { type AddressValues, toFormValues, toReceiverInfo } from 'app/components/address/addressForm';
import { alert } from 'app/components/dialog/alertDialog';
import { useOpenWhenFocused } from 'app/components/dialog/useOpenWhenFocused';
import { useForm } from 'app/components/form/useForm';
import { FullButton } from 'app/components/kit/FullButton';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Toast } from 'app/components/overlay/Toast';
import { Screen } from 'app/components/screen/Screen';
import { keyboardDismiss } from 'app/core/device/keyboard';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import type { OrderReceiver } from 'app/domain/order';
import { ScrollView } from 'react-native';
import { useLoadOrder } from '../useLoadOrder';
import { ORDER_LOCKED_TEXT } from '../useOpenReceiverForm';

const DONE = '收货信息修改成功';

export interface Params {
  orderId: Id;
}

/** Form for changing the delivery address of an order before it is shipped. The city can't be changed. */
export default function UpdateReceiver({ params: { orderId } }: ScreenProps<Params>) {
  return (
    <Screen headerTitle="修改收货信息">
      <AsyncContent {...useLoadOrder(orderId)}>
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
  const showDialogOrToast = useOpenWhenFocused();
  const form = useForm<AddressValues>(toFormValues(receiver));
  const send = async (values: AddressValues) => {
    const record = toReceiverInfo(values);
    if (typeof record === 'string') return Toast.info(record, 1);
    const { isDefault, ...receiverInfo } = record;
    const isAccepted = await dispatch({ type: 'order/updateReceiverInfo', orderId, receiverInfo });
    if (!isAccepted) return Toast.info(ORDER_LOCKED_TEXT);
    return showDialogOrToast(DONE, () =>
      alert('提示', DONE, [{ text: '确定', type: 'primary', onPress: goBack }], false),
    );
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
