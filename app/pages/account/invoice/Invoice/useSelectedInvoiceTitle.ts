import { eventBus } from 'app/core/eventBus';
import { type Id, sameId } from 'app/core/id';
import { useIsCovered, useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import { useStableCallbacks } from 'app/core/useStableCallbacks';
import type { InvoiceTitle } from 'app/domain/invoice';
import { useEffect, useState } from 'react';
import type { Params } from './Invoice';

/** Which title is chosen. An order takes it at once, and also one that was just made for it. */
export function useSelectedInvoiceTitle(
  { forSelect, invoiceId, shopId = '' }: Params,
  titles: readonly InvoiceTitle[],
) {
  const dispatch = useDispatch();
  const { goBack } = useNavigation();
  const [chosenId, setChosenId] = useState(invoiceId);

  const choose = (invoice: InvoiceTitle) => {
    setChosenId(invoice.id);
    return dispatch({ type: 'preorder/refreshInvoice', invoice, shopId, callback: goBack });
  };

  const [addedId, setAddedId] = useState<Id>();
  useEffect(() => {
    if (!forSelect) return undefined;
    return eventBus.register('INVOICE_ADDED_BACK', { callback: setAddedId, once: false });
  }, [forSelect]);
  // Whoever goes on to make another title wants that one.
  const isCovered = useIsCovered();
  if (isCovered && addedId !== undefined) setAddedId(undefined);

  // On a slow line the titles come later than that.
  const added = titles.find(({ id }) => sameId(id, addedId));
  const { take } = useStableCallbacks({ take: choose });
  useEffect(() => {
    if (!added) return;
    setAddedId(undefined);
    void take(added);
  }, [added, take]);

  return { chosenId, choose };
}
