import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { Toast } from 'app/components/kit/Toast';
import { eventBus } from 'app/core/eventBus';
import { NETWORK_TEXT } from 'app/core/http/errorMessageOf';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import type { InvoiceForm } from 'app/models/invoice';
import type { Params } from './NewInvoice';

/** By then the titles have been loaded again. */
const HAND_BACK_MS = 1000;

/** Saves a title and goes back to the others, which hand it on to the order that it was made for. */
export function useCreateInvoice({ forSelect }: Params, isDefault: boolean) {
  const dispatch = useDispatch();
  const { goBack } = useNavigation();
  const look = () => {
    void dispatch({ type: 'invoice/getInvoiceList' });
    return goBack();
  };
  const once = useSubmitOnce({ act: '保存', place: { name: '开票信息', open: look } });
  return async (form: InvoiceForm) => {
    const id = await once(() => dispatch({ type: 'invoice/createInvoice', payload: { form, isDefault } }));
    if (!id) return Toast.info(NETWORK_TEXT);
    Toast.info('创建成功', 1);
    goBack();
    if (forSelect) setTimeout(() => eventBus.trigger('INVOICE_ADDED_BACK', id), HAND_BACK_MS);
    return undefined;
  };
}
