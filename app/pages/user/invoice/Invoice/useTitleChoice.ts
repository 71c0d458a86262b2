import { eventBus } from 'app/core/eventBus';
import { sameId } from 'app/core/id';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useDispatch } from 'app/core/store/hooks';
import type { InvoiceTitle } from 'app/records/invoice';
import { useEffect, useRef, useState } from 'react';
import type { Params } from './Invoice';

/** Which title is chosen. An order takes it at once, and also one that was just made for it. */
export function useTitleChoice(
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

  const newest = useRef({ titles, choose });
  newest.current = { titles, choose };
  useEffect(() => {
    if (!forSelect) return undefined;
    return eventBus.register('INVOICE_ADDED_BACK', {
      callback: (id) => {
        const added = newest.current.titles.find((title) => sameId(title.id, id));
        if (added) newest.current.choose(added);
      },
      once: false,
    });
  }, [forSelect]);

  return { chosenId, choose };
}
