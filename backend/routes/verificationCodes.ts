/*
 * Handles the steps before an account action: showing a captcha, asking for a code by SMS or
 * email, and confirming that code. The send routes mostly differ in what they expect of the
 * account. After the captcha passes, findAccount decides between the `sent` and `notSent`
 * templates, whose flags tell the client why it was refused. The check routes look at no account;
 * they return true or let checkCaptcha and checkSmsCode raise the failure.
 */
import type { FastifyInstance } from 'fastify';
import { checkCaptcha, checkSmsCode } from '../domain/accounts/loginChecks';
import { findPersonByLogin, type Person } from '../domain/accounts/people';
import { HttpError } from '../httpError';
import { CAPTCHA_IMAGE } from '../images/captcha';
import { flag, nonEmptyText, oneOf, optional, parseFields, text } from '../parseFields';
import { requireUser } from '../session';

/**
 * Shared by all requests, so handlers spread it into a new object when a flag differs and never
 * modify it.
 */
const sent = { success: true, sendMsg: true, isExist: false, isAvailable: true };
const notSent = { success: false, sendMsg: false };

/**
 * Accepts a missing person without complaint, which leaves the "no such account" answer to the
 * caller.
 */
function assertNotResigned(person: Person | undefined) {
  if (person?.state === 'resigned') throw new HttpError(400, '用户已离职');
}

export function verificationCodeRoutes(app: FastifyInstance) {
  // Takes a mobile number as well as an email address, since both serve as a login.
  const findAccount = (account: string) => findPersonByLogin(app.state.people, account);

  app.get('/api/user/captcha-resp-string', (request) => {
    parseFields(request.query, { data: nonEmptyText });
    return CAPTCHA_IMAGE;
  });
  app.get('/api/user/captcha', () => ({ captcha: CAPTCHA_IMAGE }));
  app.get('/usercenter/api/user/captcha', () => ({ captcha_image: CAPTCHA_IMAGE, captcha_token: 'token' }));

  app.post('/api/quorvel/user/quick-login/send-sms', (request) => {
    const person = findAccount(parseFields(request.query, { mobile: nonEmptyText }).mobile);
    // Runs before the answer is built, so someone who resigned gets a 400 error instead of a
    // `notSent` object.
    assertNotResigned(person);
    return person ? { ...sent, isExist: true } : { ...notSent, isExist: false };
  });

  app.post('/api/quorvel/user/register-by-mobile/send-sms/v2', (request) => {
    const { mobile, captcha } = parseFields(request.query, { mobile: nonEmptyText, captcha: nonEmptyText });
    checkCaptcha(captcha);
    // Registration wants an unused number, so here finding an account is the refusal, the reverse
    // of quick login.
    return findAccount(mobile) ? { ...notSent, isAvailable: false, isExist: true } : sent;
  });

  app.post('/api/quorvel/user/reset-password-by-mobile/send-sms/v2', (request) => {
    const { mobile, captcha } = parseFields(request.query, { mobile: nonEmptyText, captcha: nonEmptyText });
    checkCaptcha(captcha);
    const person = findAccount(mobile);
    if (!person) return { ...notSent, isExist: false };
    // For a person with source 'LDAP' who hasn't resigned this is true and the reset is refused.
    // Another source, or the state 'resigned', makes it false and leads to `sent` with `isExist`
    // true.
    const isLDAP = person.extra.source === 'LDAP' && person.state !== 'resigned';
    return isLDAP ? { ...notSent, isExist: true, isLDAP } : { ...sent, isExist: true };
  });

  app.post('/api/quorvel/user/reset-password-by-email/send-email/v2', (request) => {
    const { email, captcha } = parseFields(request.body, { email: nonEmptyText, captcha: nonEmptyText });
    checkCaptcha(captcha);
    // Turned into a boolean so that the answer carries only the flag and not the person's record.
    const isExist = !!findAccount(email);
    return isExist ? { ...sent, isExist } : { ...notSent, isExist };
  });

  app.post('/api/quorvel/user/bind-mobile/send-sms/v2', (request) => {
    const query = parseFields(request.query, { mobile: nonEmptyText, captcha: nonEmptyText, relieve: flag });
    checkCaptcha(query.captcha);
    const owner = findAccount(query.mobile);
    // With `relieve` set, a private owner's number passes and a company's doesn't. Without
    // `relieve`, any existing owner blocks the number.
    if (!owner || (query.relieve && !owner.isCompany)) return sent;
    // The client can tell a company's number from a private one by this text, which is empty for a
    // private owner.
    const message = owner.isCompany ? 'is company' : '';
    return { ...notSent, isAvailable: false, isExist: true, message };
  });

  app.post('/api/quorvel/user/change-mobile/send-sms/v2', (request) => {
    const { mobile, captcha } = parseFields(request.query, {
      mobile: nonEmptyText,
      captcha: nonEmptyText,
      checkType: oneOf(2),
    });
    // The returned user isn't needed; the call stops requests without a login before the captcha
    // and the lookup.
    requireUser(request);
    checkCaptcha(captcha);
    const owner = findAccount(mobile);
    return owner ? { ...notSent, isExist: true, message: owner.isCompany ? 'is company' : '' } : sent;
  });

  app.post('/usercenter/api/sms-verification-code/send', (request) => {
    // Of all these fields only `captcha_answer` is used afterwards. The others have to be present
    // or have the fixed value, except `captcha`, which may be missing.
    const { captcha_answer } = parseFields(request.body, {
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
    // The mobile number is required but isn't passed on, so the check sees the code alone.
    checkSmsCode(parseFields(request.body, { mobile: nonEmptyText, code: nonEmptyText }).code);
    return true;
  });

  app.post('/api/quorvel/user/reset-password-by-mobile/check-sms', (request) => {
    const { captcha, code } = parseFields(request.body, {
      mobile: nonEmptyText,
      code: nonEmptyText,
      captcha: nonEmptyText,
    });
    // Both checks must pass before true is returned, and the code is looked at only after the
    // captcha is accepted.
    checkCaptcha(captcha);
    checkSmsCode(code);
    return true;
  });
}
