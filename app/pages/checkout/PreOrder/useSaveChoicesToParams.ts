import { setParams } from 'app/core/navigation/actions';
import { RouteKeyContext } from 'app/core/navigation/NavigationContext';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import type { RichSkusByShop } from 'app/domain/checkout';
import type { PreorderState } from 'app/models/preorder/state';
import { useContext, useEffect } from 'react';
import type { Params } from './PreOrder';

type CheckoutChoices = Pick<Params, 'receiverInfoId' | 'gifts' | 'invoices' | 'isSent'>;

const hasSameContent = (one: CheckoutChoices, other: CheckoutChoices) =>
  JSON.stringify(one) === JSON.stringify(other);

const undefinedIfEmpty = <Value>(choices: Record<string, Value>) =>
  Object.values(choices).some(Boolean) ? choices : undefined;

const getSelectedInvoices = (shops: RichSkusByShop[]) =>
  Object.fromEntries(
    shops.flatMap(({ shop, invoice, isInvoiceSelected }) =>
      invoice && isInvoiceSelected ? [[shop.id, invoice]] : [],
    ),
  );

function getChoices(
  { previewQuery, submission, richSkusByShops, itemGiftMap }: PreorderState,
  savedChoices: CheckoutChoices,
): CheckoutChoices {
  const isLoaded = richSkusByShops.length > 0;
  return {
    receiverInfoId: previewQuery?.receiverInfoId,
    gifts: isLoaded ? undefinedIfEmpty(itemGiftMap) : savedChoices.gifts,
    invoices: isLoaded ? undefinedIfEmpty(getSelectedInvoices(richSkusByShops)) : savedChoices.invoices,
    isSent: submission !== undefined,
  };
}

/**
 * Copies the buyer's choices to the params of the checkout, so that they survive a page reload and another checkout on
 * top.
 */
export function useSaveChoicesToParams(
  isOrderLoaded: boolean,
  { receiverInfoId, gifts, invoices, isSent = false }: Params,
) {
  const dispatch = useDispatch();
  const routeKey = useContext(RouteKeyContext);
  const savedChoices: CheckoutChoices = { receiverInfoId, gifts, invoices, isSent };
  const choices = useAppState(({ preorder }) => getChoices(preorder, savedChoices), hasSameContent);
  useEffect(() => {
    // Update the params only if they have changed, because every update closes the open sheet and the keyboard.
    if (!isOrderLoaded || hasSameContent(choices, savedChoices)) return;
    // Don't use `navigation.setParams`, because it would load the order again.
    void dispatch({ type: 'router/apply', payload: setParams(routeKey, choices) });
  });
}
