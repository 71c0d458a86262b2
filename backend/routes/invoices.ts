/*
 * Manages the invoice titles of a signed-in buyer and looks up the invoices issued for an order.
 * The title routes share the array `app.state.invoiceTitles` and look titles up by the person's id
 * together with the title's id. The order lookup needs a captcha instead of a session.
 */
import type { InvoiceQueryResult } from 'app/domain/invoice';
import type { FastifyInstance } from 'fastify';
import {
  addInvoiceTitle,
  findInvoiceTitle,
  getInvoiceTitles,
  setDefaultInvoiceTitle,
} from '../domain/accounts/invoiceTitles';
import { CAPTCHA } from '../domain/accounts/people';
import { getInvoices } from '../domain/orders/invoices';
import { flag, integer, nonEmptyText, objectOf, oneOf, optional, parseFields, text } from '../parseFields';
import { requireUser } from '../session';

interface ById {
  Params: { id: string };
}

/**
 * Only `type` is required; the company, bank and address fields may each be absent.
 */
const DETAIL = objectOf({
  type: oneOf(1, 2),
  titleType: optional(oneOf(1, 2)),
  companyName: optional(text),
  taxRegisterNo: optional(text),
  registerAddress: optional(text),
  registerPhone: optional(text),
  registerBank: optional(text),
  bankAccount: optional(text),
  taxCertificate: optional(text),
  receiveUserName: optional(text),
  mobile: optional(text),
  phone: optional(text),
  province: optional(text),
  provinceId: optional(integer),
  city: optional(text),
  cityId: optional(integer),
  region: optional(text),
  regionId: optional(integer),
  street: optional(text),
  streetId: optional(integer),
  detailAddress: optional(text),
});

export function invoiceRoutes(app: FastifyInstance) {
  // Drops `personId`, which the stored titles carry to mark their owner.
  app.get('/api/buyer/invoice/list', (request) =>
    getInvoiceTitles(app.state.invoiceTitles, requireUser(request).id).map(({ personId, ...title }) => title),
  );

  app.post('/api/buyer/invoice', (request) => {
    const sent = parseFields(request.body, { title: nonEmptyText, detail: DETAIL, isDefault: flag });
    return addInvoiceTitle(app.state.invoiceTitles, requireUser(request).id, sent, app.state.now()).id;
  });

  app.delete<ById>('/api/buyer/invoice/:id', (request) => {
    const { invoiceTitles } = app.state;
    const title = findInvoiceTitle(invoiceTitles, requireUser(request).id, integer(request.params.id, 'id'));
    // Removes the title in place because the array is shared. `findInvoiceTitle` must return the
    // stored object itself, since `indexOf` compares by identity and an index of -1 would remove
    // the last title.
    invoiceTitles.splice(invoiceTitles.indexOf(title), 1);
    return true;
  });

  app.put<ById>('/api/buyer/invoice/:id/setDefault', (request) => {
    const { invoiceTitles } = app.state;
    setDefaultInvoiceTitle(
      invoiceTitles,
      findInvoiceTitle(invoiceTitles, requireUser(request).id, integer(request.params.id, 'id')),
    );
    return true;
  });

  /** Anyone who knows an order's number can look up its invoices. The captcha prevents automated guessing. */
  app.get('/api/quorvel/invoice/V2', (request): InvoiceQueryResult => {
    const { orderId, captcha } = parseFields(request.query, { orderId: nonEmptyText, captcha: nonEmptyText });
    // Reported as a normal answer with `errMsg`, not as an HTTP error. Only the input is
    // lowercased, so `CAPTCHA` must be lowercase.
    if (captcha.toLowerCase() !== CAPTCHA) return { errMsg: '验证码错误' };
    // Compares as text, so input that is not a number simply finds no order.
    const order = app.state.ledger.orders.find(({ id }) => String(id) === orderId.trim());
    const issued = order ? getInvoices(app.state, order) : [];
    // Keeps only the path of each image and serves it from the host of the request: the path
    // /a/b.png becomes /img/a/b.png. The base URL just allows relative paths to be parsed.
    return {
      invoices: issued.map(({ invoiceCode, image }) => ({
        invoiceCode,
        url: `${request.protocol}://${request.host}/img${new URL(image, 'http://localhost').pathname}`,
      })),
    };
  });
}
