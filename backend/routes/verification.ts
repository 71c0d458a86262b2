/*
 * Answers the captcha, send-code and check-code calls around login, registration, password reset
 * and changes of the mobile number. Handlers parse the request, check the captcha where one is
 * sent, and then look the account up. Whether a known account is good or bad news depends on the
 * route: login and reset need one, while registration and a new number need a free one. The
 * outcome is built from `sent` or `notSent`, with fields overridden per case.
 */
import type { FastifyInstance } from 'fastify';
import { fields, flag, nonEmptyText, oneOf, optional, text } from '../fields';
import { HttpError } from '../httpError';
import { CAPTCHA_PICTURE } from '../pictures/captcha';
import { checkCaptcha, checkCode } from '../records/checks';
import { type Person, personByLogin } from '../records/people';
import { member } from '../session';

/**
 * Describes a free number by default. Routes that expect an existing account must spread it first
 * and set `isExist` after it, or the false here would win.
 */
const sent = { success: true, sendMsg: true, isExist: false, isAvailable: true };
const notSent = { success: false, sendMsg: false };

/**
 * Lets undefined pass, so callers can use it before they know whether the account exists.
 */
function refuseResigned(person: Person | undefined) {
  if (person?.state === 'resigned') throw new HttpError(400, '用户已离职');
}

export function verificationCalls(app: FastifyInstance) {
  const known = (account: string) => personByLogin(app.state.people, account);

  app.get('/api/user/captcha-resp-string', (request) => {
    // Only checks that `data` is there; the picture is the same for each request.
    fields(request.query, { data: nonEmptyText });
    return CAPTCHA_PICTURE;
  });
  app.get('/api/user/captcha', () => ({ captcha: CAPTCHA_PICTURE }));
  app.get('/usercenter/api/user/captcha', () => ({ captcha_image: CAPTCHA_PICTURE, captcha_token: 'token' }));

  app.post('/api/quorvel/user/quick-login/send-sms', (request) => {
    const person = known(fields(request.query, { mobile: nonEmptyText }).mobile);
    refuseResigned(person);
    return person ? { ...sent, isExist: true } : { ...notSent, isExist: false };
  });

  app.post('/api/quorvel/user/register-by-mobile/send-sms/v2', (request) => {
    const { mobile, captcha } = fields(request.query, { mobile: nonEmptyText, captcha: nonEmptyText });
    checkCaptcha(captcha);
    return known(mobile) ? { ...notSent, isAvailable: false, isExist: true } : sent;
  });

  app.post('/api/quorvel/user/reset-password-by-mobile/send-sms/v2', (request) => {
    const { mobile, captcha } = fields(request.query, { mobile: nonEmptyText, captcha: nonEmptyText });
    checkCaptcha(captcha);
    const person = known(mobile);
    if (!person) return { ...notSent, isExist: false };
    // Accounts from LDAP can't reset their password this way, so they get `notSent` plus the
    // `isLDAP` flag. A resigned person doesn't count as LDAP here and gets the `sent` answer.
    const isLDAP = person.extra.source === 'LDAP' && person.state !== 'resigned';
    return isLDAP ? { ...notSent, isExist: true, isLDAP } : { ...sent, isExist: true };
  });

  app.post('/api/quorvel/user/reset-password-by-email/send-email/v2', (request) => {
    const { email, captcha } = fields(request.body, { email: nonEmptyText, captcha: nonEmptyText });
    checkCaptcha(captcha);
    const isExist = !!known(email);
    return isExist ? { ...sent, isExist } : { ...notSent, isExist };
  });

  app.post('/api/quorvel/user/bind-mobile/send-sms/v2', (request) => {
    const asked = fields(request.query, { mobile: nonEmptyText, captcha: nonEmptyText, relieve: flag });
    checkCaptcha(asked.captcha);
    const owner = known(asked.mobile);
    // A free number is accepted. One that has an owner is accepted only with `relieve` and if the
    // owner isn't a company account; a company's number is refused either way.
    if (!owner || (asked.relieve && !owner.isCompany)) return sent;
    const message = owner.isCompany ? 'is company' : '';
    return { ...notSent, isAvailable: false, isExist: true, message };
  });

  app.post('/api/quorvel/user/change-mobile/send-sms/v2', (request) => {
    const { mobile, captcha } = fields(request.query, {
      mobile: nonEmptyText,
      captcha: nonEmptyText,
      checkType: oneOf(2),
    });
    // Called for its check alone: the request must belong to a logged-in member before the captcha
    // is looked at.
    member(request);
    checkCaptcha(captcha);
    const owner = known(mobile);
    return owner ? { ...notSent, isExist: true, message: owner.isCompany ? 'is company' : '' } : sent;
  });

  app.post('/usercenter/api/sms-verification-code/send', (request) => {
    // `captcha_token` must be the fixed 'token' that the usercenter captcha route hands out, so
    // the two have to change together.
    const { captcha_answer } = fields(request.body, {
      captcha: optional(text),
      mobile: nonEmptyText,
      captcha_answer: nonEmptyText,
      captcha_token: oneOf('token'),
      scenario: oneOf('registration'),
      client_id: oneOf('quorvel'),
      phone_number: nonEmptyText,
    });
    checkCaptcha(captcha_answer);
    return sent;
  });

  app.post('/api/quorvel/user/register-by-mobile/check-sms', (request) => {
    checkCode(fields(request.body, { mobile: nonEmptyText, code: nonEmptyText }).code);
    return true;
  });

  app.post('/api/quorvel/user/reset-password-by-mobile/check-sms', (request) => {
    const { captcha, code } = fields(request.body, {
      mobile: nonEmptyText,
      code: nonEmptyText,
      captcha: nonEmptyText,
    });
    // The captcha goes first, so with both values wrong the caller gets the captcha's error.
    checkCaptcha(captcha);
    checkCode(code);
    return true;
  });
}
