/*
 * Gives out the card codes of an order line once the member's device counts as proved. A client
 * asks whether proof is still needed, fetches a captcha, asks for a text message and sends in its
 * code. An accepted code enters account and device into `app.state.trustedDevices`, and the last
 * call looks there before it answers with cards.
 */
import type { CardCode } from 'app/records/cardCode';
import type { FastifyInstance } from 'fastify';
import { fields, filled, whole } from '../fields';
import { CAPTCHA_PICTURE } from '../pictures/captcha';
import { cardsOf } from '../records/book/cardCodes';
import { ownLine } from '../records/book/ownOrders';
import { checkCaptcha, checkCode } from '../records/checks';
import type { Person } from '../records/people';
import { Refusal } from '../refusal';
import { member } from '../session';

/**
 * Joins account and device, so account 7 on device abc is kept as "7 abc", and another account on
 * the same device has to prove itself anew.
 */
const deviceOf = ({ id }: Person, deviceCode: string) => `${id} ${deviceCode}`;

/** Card codes are shown on devices whose user has proved to have the account's mobile phone. */
export function cardCodeCalls(app: FastifyInstance) {
  const isTrusted = (person: Person, deviceCode: string) =>
    app.state.trustedDevices.has(deviceOf(person, deviceCode));

  app.post('/api/quorvel/order/extract/verify', (request): boolean => {
    const { deviceCode } = fields(request.query, { deviceCode: filled });
    // True means that proof is still needed, the reverse of `isTrusted`.
    return !isTrusted(member(request), deviceCode);
  });

  app.get('/api/quorvel/order/extract/captcha', (request) => {
    fields(request.query, { _: whole });
    member(request);
    return { captcha: CAPTCHA_PICTURE };
  });

  app.post('/api/quorvel/order/extract/send-sms', (request) => {
    const { mobile } = member(request);
    checkCaptcha(fields(request.body, { captcha: filled }).captcha);
    if (!mobile) throw new Refusal(400, '您尚未绑定手机号');
    return true;
  });

  app.post('/api/quorvel/order/extract/verify-sms', (request) => {
    const person = member(request);
    const { code, deviceCode } = fields(request.body, { code: filled, deviceCode: filled });
    // A refused code has to stop the call here, before the device is entered as trusted.
    checkCode(code);
    app.state.trustedDevices.add(deviceOf(person, deviceCode));
    return true;
  });

  // The router prefers fixed paths to parameters, so `verify` or `send-sms` isn't taken for an id,
  // whatever the order of registration.
  app.post<{ Params: { id: string } }>('/api/quorvel/order/extract/:id', (request): CardCode[] => {
    const person = member(request);
    const { deviceCode } = fields(request.body, { deviceCode: filled });
    if (!isTrusted(person, deviceCode)) throw new Refusal(400, '请先验证您的手机号');
    const { order, line } = ownLine(app.state, person, whole(request.params.id, 'id'));
    return cardsOf(app.state, order, line);
  });
}
