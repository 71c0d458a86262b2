import { type AddressValues, recordOf } from 'app/components/address/addressForm';
import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { Toast, toastAndWait } from 'app/components/kit/Toast';
import { eventBus } from 'app/core/eventBus';
import { NETWORK_TEXT } from 'app/core/http/errorMessageOf';
import type { Id } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import type { NewReceiverInfo } from 'app/records/address';
import { type AddressAim, addressFilter } from '../addressFilter';

const HAND_BACK_MS = 1000;

/** Saves the address and goes back to the book, which hands a new one on to the order that it was opened for. */
export function useSaveAddress(id: Id | undefined, aim: AddressAim) {
  const dispatch = useDispatch();
  const { goBack } = useNavigation();

  const queryParams = addressFilter(aim);
  const look = () => {
    void dispatch({ type: 'user/getReceiverInfo', payload: { queryParams } });
    return goBack();
  };
  const once = useSubmitOnce({ act: '保存', place: { name: '收货地址', open: look } });

  const send = (addressInfo: NewReceiverInfo) => {
    const payload = { addressInfo, queryParams };
    return id === undefined
      ? once(() => dispatch({ type: 'user/createReceiverInfo', payload }))
      : dispatch({ type: 'user/updateReceiverInfo', payload: { ...payload, id } });
  };

  return async (values: AddressValues) => {
    const record = recordOf(values);
    if (typeof record === 'string') return Toast.info(record, 1);
    const saved = await send(record);
    if (!saved) return Toast.info(NETWORK_TEXT);
    const message = id === undefined ? '创建成功' : '地址消息已更新';
    await toastAndWait('info', message, 1);
    goBack();
    if (id === undefined && aim === 'PreOrder')
      setTimeout(() => eventBus.trigger('ADDRESS_ADDED_BACK', saved as Id), HAND_BACK_MS);
    return undefined;
  };
}
