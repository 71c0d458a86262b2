/*
 * Adds issued invoices to the ledger and lists those of an order with their images. The ledger
 * entry holds neither type, title nor amount: they are read from the order at each listing, so a
 * later change of the order also shows on invoices issued before. The amount is converted from
 * fen, so 12345 becomes "123.45".
 */
import { InvoiceType } from 'app/domain/invoice';
import { getInvoiceImageUrl } from '../../images/imageUrls';
import type { BackendState } from '../../state';
import { getNextId } from '../ledger';
import { getOrderAmounts } from './amounts';
import type { Order } from './order';

/** An issued invoice. Only VAT invoices are mailed, so others have no tracking number. */
export interface IssuedInvoice {
  id: number;
  orderId: number;
  issuedAt: number;
  carrier?: string;
  number?: string;
}

const INVOICE_IDS = 25_370_001;

/**
 * Earlier invoices of the order aren't checked, so a second call adds a second invoice.
 */
export function issueInvoice(
  { ledger, now }: BackendState,
  order: Order,
  mailed: Pick<IssuedInvoice, 'carrier' | 'number'> = {},
) {
  ledger.invoices.push({
    id: getNextId(ledger.invoices, INVOICE_IDS),
    orderId: order.id,
    issuedAt: now(),
    ...mailed,
  });
}

/** The order's invoices, with images of the documents. */
export const getInvoices = ({ ledger }: BackendState, order: Order) =>
  ledger.invoices
    .filter(({ orderId }) => orderId === order.id)
    .map(({ id }) => ({
      invoiceCode: String(id),
      image: getInvoiceImageUrl(
        order.invoice?.detail.type === InvoiceType.vat ? '增值税专用发票' : '电子发票（普通发票）',
        String(id),
        order.invoice?.title ?? '个人',
        (getOrderAmounts(order).paidFee / 100).toFixed(2),
      ),
    }));
