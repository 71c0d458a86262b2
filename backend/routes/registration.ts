/*
 * Handles sign-up, password resets and changes of the bound mobile number, for private users and
 * companies. In the routes that change an account, the sent fields are parsed first, then the
 * verification codes are checked, then the account is looked up, and the shared state changes
 * last, so a request that fails a check leaves the list of people as it was. New accounts go
 * through registerPerson and are logged in within the same request. The company routes sit in a
 * function of their own and receive the duplicate check from registrationRoutes.
 */
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { checkCaptcha, checkSmsCode } from '../domain/accounts/loginChecks';
import { addPerson, findPersonByLogin, type Person } from '../domain/accounts/people';
import { giveCoupon, WELCOME_COUPON_IDS } from '../domain/promotions/coupons';
import { HttpError } from '../httpError';
import { integer, nonEmptyText, oneOf, optional, parseFields, text } from '../parseFields';
import { getReferer, logIn, requireUser } from '../session';
import { toLoginResult } from './login';

const NEW_PASSWORD = {
  captcha: nonEmptyText,
  code: nonEmptyText,
  password: nonEmptyText,
  confirm_password: nonEmptyText,
};

/**
 * The return values of the two code checks are ignored, so they can stop a request only by
 * throwing. Callers rely on this function to run before they store sent.password.
 */
function checkNewPassword(sent: {
  captcha: string;
  code: string;
  password: string;
  confirm_password: string;
}) {
  checkCaptcha(sent.captcha);
  checkSmsCode(sent.code);
  if (sent.password !== sent.confirm_password) throw new HttpError(400, '两次输入的密码不一致');
}

/** Creates the account, remembers who referred the user, and gives them the welcome coupons. */
const registerPerson = (request: FastifyRequest, fields: Parameters<typeof addPerson>[1]) => {
  const { people, coupons, now } = request.server.state;
  // registeredAt and invitedBy stand after the spread, so values of those names in fields could
  // not replace the ones set by the server.
  const person = addPerson(people, { ...fields, registeredAt: now(), invitedBy: getReferer(request) });
  // The id comes from addPerson, so the coupons can only be given after it. Coupons whose
  // promotion is not in WELCOME_COUPON_IDS are passed over.
  for (const coupon of coupons)
    if (WELCOME_COUPON_IDS.includes(coupon.promotion.id)) giveCoupon(coupon, person.id);
  return person;
};

export function registrationRoutes(app: FastifyInstance) {
  // Takes a mobile number or an email address, because the company routes pass either one.
  const assertNotRegistered = (account: string) => {
    if (findPersonByLogin(app.state.people, account)) throw new HttpError(400, '该账号已经注册');
  };

  app.post('/api/quorvel/user/register-by-mobile', (request, reply) => {
    const sent = parseFields(request.body, { ...NEW_PASSWORD, mobile: nonEmptyText });
    checkNewPassword(sent);
    assertNotRegistered(sent.mobile);
    const { mobile, password } = sent;
    // registerPerson is evaluated before logIn runs, so the session is opened for a person who has
    // already been added.
    logIn(request, reply, registerPerson(request, { mobile, password }));
    return true;
  });

  app.post('/api/usercenter/mobile/login-by-phone', (request, reply) => {
    // The bracketed keys are literal field names, so the values are read with the same full
    // strings and not from a nested data object.
    const sent = parseFields(request.body, {
      'data[phone_number]': nonEmptyText,
      'data[password]': nonEmptyText,
      'data[client_id]': oneOf('quorvel'),
      'data[verification_code]': nonEmptyText,
      'data[email]': text,
      'data[userName]': text,
      target: text,
    });
    const mobile = sent['data[phone_number]'];
    checkSmsCode(sent['data[verification_code]']);
    assertNotRegistered(mobile);
    const person = registerPerson(request, { mobile, password: sent['data[password]'] });
    return toLoginResult(person, logIn(request, reply, person));
  });

  // The amounts are fixed here and do not follow state.coupons, so a change to the welcome coupons
  // does not show up in this answer.
  app.get('/api/quorvel/coupon/sendment/find-register-coupons', () => [
    { behaviorParams: { reduceFee: 5000 } },
    { behaviorParams: { reduceFee: '3000' } },
  ]);

  const reset = (account: string, sent: Parameters<typeof checkNewPassword>[0]) => {
    checkNewPassword(sent);
    const person = findPersonByLogin(app.state.people, account);
    if (!person) throw new HttpError(400, '帐号未注册');
    person.password = sent.password;
    // A reset also brings back an account in the state 'resigned'; other states stay as they are.
    if (person.state === 'resigned') person.state = undefined;
    return true;
  };
  app.post('/api/quorvel/user/reset-password-by-mobile', (request) => {
    const sent = parseFields(request.body, { ...NEW_PASSWORD, mobile: nonEmptyText });
    return reset(sent.mobile, sent);
  });
  app.post('/api/quorvel/user/reset-password-by-email', (request) => {
    const sent = parseFields(request.body, { ...NEW_PASSWORD, email: nonEmptyText });
    return reset(sent.email, sent);
  });

  const bind = (request: FastifyRequest) => {
    const { mobile, captcha, code } = parseFields(request.body, {
      mobile: nonEmptyText,
      captcha: nonEmptyText,
      code: nonEmptyText,
    });
    const person = requireUser(request);
    checkCaptcha(captcha);
    checkSmsCode(code);
    const owner = findPersonByLogin(app.state.people, mobile);
    // An earlier holder of the number loses it here, before the user gets it. Users who send their
    // own current number skip this step.
    if (owner && owner !== person) owner.mobile = '';
    person.mobile = mobile;
    // The number is kept in two places, and both are written together so that they agree for this
    // person.
    person.extra.mobile = mobile;
    return true;
  };
  app.post('/api/quorvel/user/bind-mobile', bind);
  app.post('/api/quorvel/user/change-mobile', bind);

  companyRegistrationRoutes(app, assertNotRegistered);
}

const ACCOUNT = { account: nonEmptyText, type: oneOf(1, 2) };

function companyRegistrationRoutes(app: FastifyInstance, assertNotRegistered: (account: string) => void) {
  // Being async lets the handler finish without a value; Fastify would wait for reply.send if a
  // plain handler returned undefined.
  app.post('/api/quorvel/user/company/regist-send-captcha', async (request) => {
    const { account, captcha } = parseFields(request.query, { ...ACCOUNT, captcha: nonEmptyText });
    checkCaptcha(captcha);
    assertNotRegistered(account);
  });

  app.post('/api/quorvel/user/company/relation', (request) => {
    const { account } = parseFields(request.query, ACCOUNT);
    // An account that ends in the company's mail domain is known even if nobody registered it;
    // others need a person with isCompany set. Unknown accounts get an empty name instead of an
    // error.
    const isKnown =
      /@yuanshan\.com$/.test(account) || findPersonByLogin(app.state.people, account)?.isCompany;
    return { name: isKnown ? '远山贸易有限公司' : '' };
  });

  app.post('/api/quorvel/user/company/register', (request: FastifyRequest, reply: FastifyReply) => {
    const sent = parseFields(request.query, { ...ACCOUNT, ...NEW_PASSWORD, shopId: optional(integer) });
    checkNewPassword(sent);
    assertNotRegistered(sent.account);
    const { account, password } = sent;
    // Type 1 stores the account as a mobile number and type 2 as an email address; ACCOUNT admits
    // no other type.
    const fields: Partial<Person> = sent.type === 1 ? { mobile: account } : { email: account };
    logIn(request, reply, registerPerson(request, { ...fields, password, isCompany: true }));
    return { activityUrl: '' };
  });
}
