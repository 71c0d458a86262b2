import { type AddressValues, toReceiverInfo } from 'app/components/address/addressForm';
import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { Toast, toastAndWait } from 'app/components/overlay/Toast';
import { eventBus } from 'app/core/eventBus';
import { NETWORK_ERROR_MESSAGE } from 'app/core/http/getErrorMessage';
import type { Id } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import type { NewReceiverInfo } from 'app/domain/address';
import { type AddressPurpose, getAddressFilter } from '../getAddressFilter';

/** Gives the address book time to reload before it selects the new address. */
const EVENT_DELAY_MS = 1000;

/**
 * Saves the address and returns to the address book. If the book was opened for an order, it selects a new address for
 * it.
 */
export function useSaveAddress(id: Id | undefined, purpose: AddressPurpose) {
  const dispatch = useDispatch();
  const { goBack } = useNavigation();

  const queryParams = getAddressFilter(purpose);
  const openAddresses = () => {
    void dispatch({ type: 'user/getReceiverInfo', payload: { queryParams } });
    return goBack();
  };
  const submitOnce = useSubmitOnce({
    actionName: '保存',
    resultScreen: { name: '收货地址', open: openAddresses },
  });

  const send = (addressInfo: NewReceiverInfo) => {
    const payload = { addressInfo, queryParams };
    return id === undefined
      ? submitOnce(() => dispatch({ type: 'user/createReceiverInfo', payload }))
      : dispatch({ type: 'user/updateReceiverInfo', payload: { ...payload, id } });
  };

  return async (values: AddressValues) => {
    const record = toReceiverInfo(values);
    if (typeof record === 'string') return Toast.info(record, 1);
    const saved = await send(record);
    if (!saved) return Toast.info(NETWORK_ERROR_MESSAGE);
    const message = id === undefined ? '创建成功' : '地址消息已更新';
    await toastAndWait('info', message, 1);
    goBack();
    if (id === undefined && purpose === 'PreOrder')
      setTimeout(() => eventBus.trigger('ADDRESS_ADDED_BACK', saved as Id), EVENT_DELAY_MS);
    return undefined;
  };
}
