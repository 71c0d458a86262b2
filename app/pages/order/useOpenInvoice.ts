import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import { InvoiceType } from 'app/domain/invoice';
import type { ShopOrderDetail } from 'app/domain/order';

/**
 * Returns a function that opens the invoice of an order. VAT invoices are mailed, so it also passes their tracking
 * number.
 */
export function useOpenInvoice({ shopOrder, invoices }: ShopOrderDetail) {
  const { navigate } = useNavigation();
  const carriers = useAppState((state) => state.order.expressCompaniesMap);
  return () => {
    const { id: orderId, extra } = shopOrder;
    const invoice = invoices[0]?.invoice;
    if (!invoice) return undefined;
    if (Number(invoice.detail?.type) !== InvoiceType.vat) return navigate('OrderInvoice', { orderId });
    const { shipmentCorpCode, shipmentSerialNo } = extra ?? {};
    const shipmentCorpName = carriers[shipmentCorpCode ?? ''];
    return navigate('OrderInvoice', { orderId, shipmentCorpCode, shipmentSerialNo, shipmentCorpName });
  };
}
