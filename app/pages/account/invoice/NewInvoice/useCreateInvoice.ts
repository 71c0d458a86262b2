import { useSubmitOnce } from 'app/components/dialog/useSubmitOnce';
import { Toast } from 'app/components/overlay/Toast';
import { eventBus } from 'app/core/eventBus';
import { NETWORK_ERROR_MESSAGE } from 'app/core/http/getErrorMessage';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import type { InvoiceForm } from 'app/models/invoice';
import type { Params } from './NewInvoice';

/** Gives the list of titles time to reload before it selects the new one. */
const EVENT_DELAY_MS = 1000;

/** Saves a new title and returns to the list, which selects the title if it was created for an order. */
export function useCreateInvoice({ forSelect }: Params, isDefault: boolean) {
  const dispatch = useDispatch();
  const { goBack } = useNavigation();
  const openInvoices = () => {
    void dispatch({ type: 'invoice/getInvoiceList' });
    return goBack();
  };
  const submitOnce = useSubmitOnce({
    actionName: '保存',
    resultScreen: { name: '开票信息', open: openInvoices },
  });
  return async (form: InvoiceForm) => {
    const id = await submitOnce(() =>
      dispatch({ type: 'invoice/createInvoice', payload: { form, isDefault } }),
    );
    if (!id) return Toast.info(NETWORK_ERROR_MESSAGE);
    Toast.info('创建成功', 1);
    goBack();
    if (forSelect) setTimeout(() => eventBus.trigger('INVOICE_ADDED_BACK', id), EVENT_DELAY_MS);
    return undefined;
  };
}
