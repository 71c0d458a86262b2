import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { InvoiceQueryResult, InvoiceTitle, NewInvoiceTitle } from 'app/domain/invoice';

export const getInvoiceList = () => httpClient.get<InvoiceTitle[]>(url`/api/buyer/invoice/list`).list();

/** Resolves to the ID of the new invoice title. */
export const createInvoice = (title: NewInvoiceTitle) =>
  httpClient.post<Id | undefined>(url`/api/buyer/invoice`).send(title).body();

/** Resolves to whether the invoice title was deleted. */
export const delInvoice = (id: Id) => httpClient.del(url`/api/buyer/invoice/${id}`).succeeded();

/** Resolves to whether the invoice title is now the default one. */
export const setDefaultInvoice = (id: Id) =>
  httpClient.put(url`/api/buyer/invoice/${id}/setDefault`).succeeded();

/** Loads the invoices of an order. `captcha` is what the user has entered. */
export const queryInvoice = (query: { orderId: string; captcha: string }) =>
  httpClient.get<InvoiceQueryResult | undefined>(url`/api/quorvel/invoice/V2`).query(query).body();
