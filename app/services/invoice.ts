import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { InvoiceQueryResult, InvoiceTitle, NewInvoiceTitle } from 'app/domain/invoice';

export const getInvoiceList = () => httpClient.get<InvoiceTitle[]>(url`/api/buyer/invoice/list`).list();

/** Answers the new title's id. */
export const createInvoice = (title: NewInvoiceTitle) =>
  httpClient.post<Id | undefined>(url`/api/buyer/invoice`).send(title).body();

/** Answers whether the title is gone. */
export const delInvoice = (id: Id) => httpClient.del(url`/api/buyer/invoice/${id}`).succeeded();

/** Answers whether the title is the default one now. */
export const setDefaultInvoice = (id: Id) =>
  httpClient.put(url`/api/buyer/invoice/${id}/setDefault`).succeeded();

/** The invoices that were issued for an order; the answer to the picture captcha as it was typed. */
export const queryInvoice = (query: { orderId: string; captcha: string }) =>
  httpClient.get<InvoiceQueryResult | undefined>(url`/api/quorvel/invoice/V2`).query(query).body();
