/*
 * Plays the payment provider under a second host name of the same server. `gatewayAddress` builds
 * the links that lead here; the page shows the amount of a payment with a button, whose post
 * settles the payment and sends the browser to the other host name. Both steps find the payment in
 * `app.state.book.payments`.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { fields, filled, whole } from '../fields';
import { code } from '../pictures/marks';
import { settle } from '../records/book/pay';
import { Refusal } from '../refusal';

const PATH = '/_mall/gateway';

/** This machine under its other name: to a browser and to the app that is another site. */
function otherSite({ protocol, host }: FastifyRequest) {
  const [name, port] = host.split(':');
  return `${protocol}://${name === 'localhost' ? '127.0.0.1' : 'localhost'}${port ? `:${port}` : ''}`;
}

export const gatewayAddress = (request: FastifyRequest, path: string) =>
  `${otherSite(request)}${PATH}${path}`;

/**
 * Title and content go into the HTML as they are; text from a request would have to be escaped by
 * the caller.
 */
const page = (title: string, content: string) => `<!doctype html>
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

/** The payment provider's side: a page to pay on, and the picture of a code that leads there. */
export function gatewayCalls(app: FastifyInstance) {
  const paymentIn = ({ params }: { params: { id: string } }) => {
    const id = whole(params.id, 'id');
    const payment = app.state.book.payments.find((one) => one.id === id);
    if (!payment) throw new Refusal(404, '支付单不存在');
    return payment;
  };

  app.get<{ Params: { id: string } }>(`${PATH}/pay/:id`, (request, reply) => {
    const { id, fee, paidAt } = paymentIn(request);
    // Fees are kept in hundredths of a yuan: 12345 is shown as ¥123.45.
    const amount = `<p>曜岑商城</p><strong>¥${(fee / 100).toFixed(2)}</strong>`;
    const form = `<form method="post" action="${PATH}/pay/${id}"><button>确认付款</button></form>`;
    return reply
      .type('text/html; charset=utf-8')
      .send(page('收银台', amount + (paidAt ? '<p>已完成付款</p>' : form)));
  });

  app.post<{ Params: { id: string } }>(`${PATH}/pay/:id`, (request, reply) => {
    settle(app.state, paymentIn(request).id);
    // Status 303 makes the browser go on with a GET, so reloading the page it lands on doesn't
    // post the payment again.
    return reply.redirect(`${otherSite(request)}/`, 303);
  });

  app.get(`${PATH}/code`, (request, reply) => {
    const { codeUrl } = fields(request.query, { codeUrl: filled });
    // The shop's page lies on another origin, and a script there can read the picture only with
    // this header.
    return reply.type('image/svg+xml').header('access-control-allow-origin', '*').send(code(codeUrl));
  });
}
