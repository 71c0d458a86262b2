import type { CardCode } from 'app/records/cardCode';
import type { FastifyInstance } from 'fastify';
import { fields, integer, nonEmptyText } from '../fields';
import { HttpError } from '../httpError';
import { CAPTCHA_PICTURE } from '../pictures/captcha';
import { checkCaptcha, checkCode } from '../records/checks';
import { cardsOf } from '../records/ledger/cardCodes';
import { ownLine } from '../records/ledger/ownOrders';
import type { Person } from '../records/people';
import { member } from '../session';

const deviceOf = ({ id }: Person, deviceCode: string) => `${id} ${deviceCode}`;

/** Card codes are shown on devices whose user has proved to have the account's mobile phone. */
export function cardCodeCalls(app: FastifyInstance) {
  const isTrusted = (person: Person, deviceCode: string) =>
    app.state.trustedDevices.has(deviceOf(person, deviceCode));

  app.post('/api/quorvel/order/extract/verify', (request): boolean => {
    const { deviceCode } = fields(request.query, { deviceCode: nonEmptyText });
    return !isTrusted(member(request), deviceCode);
  });

  app.get('/api/quorvel/order/extract/captcha', (request) => {
    fields(request.query, { _: integer });
    member(request);
    return { captcha: CAPTCHA_PICTURE };
  });

  app.post('/api/quorvel/order/extract/send-sms', (request) => {
    const { mobile } = member(request);
    checkCaptcha(fields(request.body, { captcha: nonEmptyText }).captcha);
    if (!mobile) throw new HttpError(400, '您尚未绑定手机号');
    return true;
  });

  app.post('/api/quorvel/order/extract/verify-sms', (request) => {
    const person = member(request);
    const { code, deviceCode } = fields(request.body, { code: nonEmptyText, deviceCode: nonEmptyText });
    checkCode(code);
    app.state.trustedDevices.add(deviceOf(person, deviceCode));
    return true;
  });

  app.post<{ Params: { id: string } }>('/api/quorvel/order/extract/:id', (request): CardCode[] => {
    const person = member(request);
    const { deviceCode } = fields(request.body, { deviceCode: nonEmptyText });
    if (!isTrusted(person, deviceCode)) throw new HttpError(400, '请先验证您的手机号');
    const { order, line } = ownLine(app.state, person, integer(request.params.id, 'id'));
    return cardsOf(app.state, order, line);
  });
}
