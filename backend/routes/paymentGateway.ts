/*
 * Plays the payment provider's part in a browser, with pages and redirects under one path prefix.
 * getGatewayUrl sends the user over to the other host name, the forms post there too, and the
 * final redirect swaps the host back. The back parameter travels from the page's address through
 * the pay form to that redirect, and decides whether the user ends at the cashier. Of these
 * routes, the one behind the pay form completes the payment.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { completePayment } from '../domain/payments/pay';
import type { Payment } from '../domain/payments/payment';
import { HttpError } from '../httpError';
import { drawQrCode } from '../images/iconsAndDocuments';
import { integer, nonEmptyText, oneOf, optional, parseFields } from '../parseFields';

const PATH = '/_backend/gateway';

/** This server under its other host name. For browsers and the app, it is another website. */
function getOtherOrigin({ protocol, host }: FastifyRequest) {
  const [name, port] = host.split(':');
  return `${protocol}://${name === 'localhost' ? '127.0.0.1' : 'localhost'}${port ? `:${port}` : ''}`;
}

export const getGatewayUrl = (request: FastifyRequest, path: string) =>
  `${getOtherOrigin(request)}${PATH}${path}`;

const renderPage = (title: string, content: string) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
  body { margin: 0; padding: 48px 24px; font: 16px/1.6 sans-serif; color: #262626; text-align: center; }
  strong { display: block; font-size: 36px; }
  button { width: 100%; margin-top: 32px; border: 0; border-radius: 24px; padding: 12px; color: #fff; background: #1677ff; font-size: 17px; }
</style>
${content}
</html>`;

const RETURN_FIELDS = { back: optional(oneOf('cashier')) };

/** The URL to which a payment provider redirects the browser, with the result of the payment in its query. */
function getCashierUrl({ channel, orderIds, fee }: Payment, trade_status: string) {
  // A fee of 12345 is sent as 123.45 for alipay-wap, with the first order's ID as the body. The
  // other form lists all the order IDs and leaves trade_status out.
  const result: Record<string, string> =
    channel === 'alipay-wap'
      ? { trade_status, total_fee: (fee / 100).toFixed(2), body: String(orderIds[0]) }
      : { wechatpayh5: '1', orderIds: JSON.stringify(orderIds) };
  return `/cashier/?${new URLSearchParams(result)}`;
}

/** Simulates payment providers: a page on which the user pays, and a QR code that opens it. */
export function paymentGatewayRoutes(app: FastifyInstance) {
  const paymentIn = ({ params }: { params: { id: string } }) => {
    const id = integer(params.id, 'id');
    const payment = app.state.ledger.payments.find((one) => one.id === id);
    if (!payment) throw new HttpError(404, '支付单不存在');
    return payment;
  };

  app.get<{ Params: { id: string } }>(`${PATH}/pay/:id`, (request, reply) => {
    const { back } = parseFields(request.query, RETURN_FIELDS);
    const { id, fee, paidAt } = paymentIn(request);
    const amount = `<p>曜岑商城</p><strong>¥${(fee / 100).toFixed(2)}</strong>`;
    const formTo = (path: string, name: string) =>
      `<form method="post" action="${PATH}/${path}/${id}${back ? `?back=${back}` : ''}"><button>${name}</button></form>`;
    // Cancelling leads to the cashier, so the button is offered only when the page was opened with
    // back.
    const form = formTo('pay', '确认付款') + (back ? formTo('cancel', '取消付款') : '');
    return reply
      .type('text/html; charset=utf-8')
      .send(renderPage('收银台', amount + (paidAt ? '<p>已完成付款</p>' : form)));
  });

  app.post<{ Params: { id: string } }>(`${PATH}/pay/:id`, (request, reply) => {
    const { back } = parseFields(request.query, RETURN_FIELDS);
    const payment = paymentIn(request);
    // The payment is completed before the browser is sent on. The 303 makes the browser follow
    // with GET instead of repeating the POST.
    completePayment(app.state, payment.id);
    return reply.redirect(
      `${getOtherOrigin(request)}${back ? getCashierUrl(payment, 'TRADE_SUCCESS') : '/'}`,
      303,
    );
  });

  // Leaves the payment untouched and only redirects, always to the cashier.
  app.post<{ Params: { id: string } }>(`${PATH}/cancel/:id`, (request, reply) =>
    reply.redirect(`${getOtherOrigin(request)}${getCashierUrl(paymentIn(request), 'TRADE_CLOSED')}`, 303),
  );

  /** Simulates WeChat's login page, which redirects back immediately because the user is already logged in there. */
  app.get(`${PATH}/wechat`, (request, reply) => {
    const { redirect_uri, state } = parseFields(request.query, {
      redirect_uri: nonEmptyText,
      state: nonEmptyText,
    });
    if (!/^[a-zA-Z0-9]{1,128}$/.test(state)) throw new HttpError(400, 'state参数错误');
    // The question mark is added here, so redirect_uri has to come without a query of its own.
    return reply.redirect(`${redirect_uri}?${new URLSearchParams({ code: crypto.randomUUID(), state })}`);
  });

  app.get(`${PATH}/code`, (request, reply) => {
    const { codeUrl } = parseFields(request.query, { codeUrl: nonEmptyText });
    // The shop's pages have another origin, so a script there can read the SVG only with this
    // header.
    return reply.type('image/svg+xml').header('access-control-allow-origin', '*').send(drawQrCode(codeUrl));
  });
}
