import { sameId } from 'app/core/id';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useEffect, useRef } from 'react';

/** Applies a new default invoice title to the order, except to shops for which the buyer has selected another one. */
export function useApplyNewDefaultInvoice() {
  const dispatch = useDispatch();
  const titles = useAppState(({ invoice }) => invoice.invoiceList);
  const invoice = titles.find(({ isDefault }) => isDefault) ?? titles[0];
  const previousInvoice = useRef(invoice);
  useEffect(() => {
    // The list may be empty while it reloads. Keep the previous title then.
    if (!invoice) return;
    const hasChanged = previousInvoice.current && !sameId(previousInvoice.current.id, invoice.id);
    previousInvoice.current = invoice;
    if (hasChanged) dispatch({ type: 'preorder/setDefaultInvoice', invoice });
  }, [dispatch, invoice]);
}
