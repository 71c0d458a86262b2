import { eventBus } from 'app/core/eventBus';
import { type Id, sameId } from 'app/core/id';
import { useIsCovered, useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { useStableCallbacks } from 'app/core/useStableCallbacks';
import type { InvoiceTitle } from 'app/domain/invoice';
import { useEffect, useState } from 'react';
import type { Params } from './Invoice';

/**
 * Returns the selected invoice title. Selecting a title applies it to the order immediately, and so does creating one.
 */
export function useSelectedInvoiceTitle(
  { forSelect, invoiceId, shopId = '' }: Params,
  titles: readonly InvoiceTitle[],
) {
  const dispatch = useDispatch();
  const { goBack } = useNavigation();
  const [selectedId, setSelectedId] = useState(invoiceId);

  const choose = (invoice: InvoiceTitle) => {
    setSelectedId(invoice.id);
    return dispatch({ type: 'preorder/refreshInvoice', invoice, shopId, callback: goBack });
  };

  const [addedId, setAddedId] = useState<Id>();
  useEffect(() => {
    if (!forSelect) return undefined;
    return eventBus.register('INVOICE_ADDED_BACK', { callback: setAddedId, once: false });
  }, [forSelect]);
  // Don't select the new title if the user has already opened the form for another one: it would close.
  const isCovered = useIsCovered();
  if (isCovered && addedId !== undefined) setAddedId(undefined);

  // The new title is selected once the list contains it, which may take a while on a slow connection.
  const added = titles.find(({ id }) => sameId(id, addedId));
  const { applyTitle } = useStableCallbacks({ applyTitle: choose });
  useEffect(() => {
    if (!added) return;
    setAddedId(undefined);
    void applyTitle(added);
  }, [added, applyTitle]);

  return { selectedId, choose };
}
