/*
 * Records issued invoices in the book and lists those of an order with a picture each. The kind,
 * title and sum on a picture are worked out from the order when the list is asked for, not stored
 * with the invoice.
 */
import { InvoiceType } from 'app/records/invoice';
import { invoicePicture } from '../../pictures/address';
import type { MallState } from '../../state';
import { amountsOf } from './amounts';
import { nextId } from './book';
import type { Order } from './order';

/** One that was written; those for value added tax are mailed. */
export interface IssuedInvoice {
  id: number;
  orderId: number;
  at: number;
  carrier?: string;
  number?: string;
}

const INVOICE_IDS = 25_370_001;

export function issueInvoice(
  { book, now }: MallState,
  order: Order,
  mailed: Pick<IssuedInvoice, 'carrier' | 'number'> = {},
) {
  // `now` is called apart from its state, so it mustn't depend on `this`. Without `mailed` the
  // entry has no number, and shopOrderOf then doesn't show it as sent by post.
  book.invoices.push({ id: nextId(book.invoices, INVOICE_IDS), orderId: order.id, at: now(), ...mailed });
}

/** With the pictures of their documents. */
export const invoicesOf = ({ book }: MallState, order: Order) =>
  book.invoices
    .filter(({ orderId }) => orderId === order.id)
    .map(({ id }) => ({
      invoiceCode: String(id),
      image: invoicePicture(
        order.invoice?.detail.type === InvoiceType.vat ? '增值税专用发票' : '电子发票（普通发票）',
        String(id),
        order.invoice?.title ?? '个人',
        (amountsOf(order).paidFee / 100).toFixed(2),
      ),
    }));
