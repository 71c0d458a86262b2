import { setParams } from 'app/core/navigation/actions';
import { RouteKeyContext } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { PreorderState } from 'app/models/preorder/state';
import type { RichSkusByShop } from 'app/records/checkout';
import { useContext, useEffect } from 'react';
import type { Params } from './PreOrder';

type Choices = Pick<Params, 'receiverInfoId' | 'gifts' | 'invoices' | 'isSent'>;

const hasSameContent = (one: Choices, other: Choices) => JSON.stringify(one) === JSON.stringify(other);

const withoutEmpty = <Value>(choices: Record<string, Value>) =>
  Object.values(choices).some(Boolean) ? choices : undefined;

const selectedInvoices = (shops: RichSkusByShop[]) =>
  Object.fromEntries(
    shops.flatMap(({ shop, invoice, isInvoiceChosen }) =>
      invoice && isInvoiceChosen ? [[shop.id, invoice]] : [],
    ),
  );

function choicesOf({ asked, placed, richSkusByShops, itemGiftMap }: PreorderState, kept: Choices): Choices {
  const isLoaded = richSkusByShops.length > 0;
  return {
    receiverInfoId: asked?.receiverInfoId,
    gifts: isLoaded ? withoutEmpty(itemGiftMap) : kept.gifts,
    invoices: isLoaded ? withoutEmpty(selectedInvoices(richSkusByShops)) : kept.invoices,
    isSent: placed !== undefined,
  };
}

/** Copies the buyer's choices to the screen's params, so that they survive a page reload and a second order. */
export function useKeptOrder(isOwn: boolean, { receiverInfoId, gifts, invoices, isSent = false }: Params) {
  const dispatch = useDispatch();
  const routeKey = useContext(RouteKeyContext);
  const kept: Choices = { receiverInfoId, gifts, invoices, isSent };
  const choices = useAppState(({ preorder }) => choicesOf(preorder, kept), hasSameContent);
  useEffect(() => {
    // A change of params closes the open sheet and the keyboard, so it has to be a real one.
    if (!isOwn || hasSameContent(choices, kept)) return;
    // The screen's own `setParams` would load the order once more.
    void dispatch({ type: 'router/apply', payload: setParams(routeKey, choices) });
  });
}
