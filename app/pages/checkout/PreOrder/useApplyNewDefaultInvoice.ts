import { sameId } from 'app/core/id';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useEffect, useRef } from 'react';

/** When another title becomes the default one, the order takes it, except where a title was chosen by hand. */
export function useApplyNewDefaultInvoice() {
  const dispatch = useDispatch();
  const titles = useAppState(({ invoice }) => invoice.invoiceList);
  const invoice = titles.find(({ isDefault }) => isDefault) ?? titles[0];
  const previousInvoice = useRef(invoice);
  useEffect(() => {
    // While the list is loaded again it may be empty.
    if (!invoice) return;
    const hasChanged = previousInvoice.current && !sameId(previousInvoice.current.id, invoice.id);
    previousInvoice.current = invoice;
    if (hasChanged) dispatch({ type: 'preorder/setDefaultInvoice', invoice });
  }, [dispatch, invoice]);
}
