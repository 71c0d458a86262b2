/*
 * Hands out the card codes of an order line once the user has verified the device in use. The
 * client asks whether verification is needed, gets a captcha, requests the SMS and sends its code;
 * success adds an entry to app.state.trustedDevices. The last endpoint checks that entry itself,
 * so skipping the earlier steps gives an error.
 */
import type { CardCode } from 'app/domain/cardCode';
import type { FastifyInstance } from 'fastify';
import { checkCaptcha, checkSmsCode } from '../domain/accounts/loginChecks';
import type { Person } from '../domain/accounts/people';
import { getCardCodes } from '../domain/orders/cardCodes';
import { findBuyerLine } from '../domain/orders/findOrders';
import { HttpError } from '../httpError';
import { CAPTCHA_IMAGE } from '../images/captcha';
import { integer, nonEmptyText, parseFields } from '../parseFields';
import { requireUser } from '../session';

/**
 * User and device together form the key: user 7 on device abc gives "7 abc". Another user on the
 * same device must verify separately.
 */
const toDeviceKey = ({ id }: Person, deviceCode: string) => `${id} ${deviceCode}`;

/** Card codes are only shown on devices on which the user has verified the account's mobile number. */
export function cardCodeRoutes(app: FastifyInstance) {
  const isTrusted = (person: Person, deviceCode: string) =>
    app.state.trustedDevices.has(toDeviceKey(person, deviceCode));

  app.post('/api/quorvel/order/extract/verify', (request): boolean => {
    const { deviceCode } = parseFields(request.query, { deviceCode: nonEmptyText });
    // True means that verification is still needed, the opposite of isTrusted.
    return !isTrusted(requireUser(request), deviceCode);
  });

  app.get('/api/quorvel/order/extract/captcha', (request) => {
    parseFields(request.query, { _: integer });
    requireUser(request);
    return { captcha: CAPTCHA_IMAGE };
  });

  app.post('/api/quorvel/order/extract/send-sms', (request) => {
    const { mobile } = requireUser(request);
    checkCaptcha(parseFields(request.body, { captcha: nonEmptyText }).captcha);
    if (!mobile) throw new HttpError(400, '您尚未绑定手机号');
    return true;
  });

  app.post('/api/quorvel/order/extract/verify-sms', (request) => {
    const person = requireUser(request);
    const { code, deviceCode } = parseFields(request.body, { code: nonEmptyText, deviceCode: nonEmptyText });
    // The result is ignored, so a wrong code can stop the request only by throwing. It must stay
    // before the line that adds the device.
    checkSmsCode(code);
    app.state.trustedDevices.add(toDeviceKey(person, deviceCode));
    return true;
  });

  app.post<{ Params: { id: string } }>('/api/quorvel/order/extract/:id', (request): CardCode[] => {
    const person = requireUser(request);
    const { deviceCode } = parseFields(request.body, { deviceCode: nonEmptyText });
    if (!isTrusted(person, deviceCode)) throw new HttpError(400, '请先验证您的手机号');
    // findBuyerLine gets the person as well as the id, so the lookup is made for this buyer.
    const { order, line } = findBuyerLine(app.state, person, integer(request.params.id, 'id'));
    return getCardCodes(app.state, order, line);
  });
}
