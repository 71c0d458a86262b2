/*
 * Logs users in by password, SMS code, ticket or social code, and tells the app who is logged in.
 * The handlers look the person up in `app.state.people`, check what was sent and then call
 * `logIn`, which supplies the session that `toLoginResult` turns into the answer. Checks come
 * before `logIn`, so a refused attempt starts no session. The password login shares
 * `loginsNeedingCaptcha` with the route that tells the app whether to ask for a captcha.
 */
import type { FastifyInstance } from 'fastify';
import { assertAccountOpen, checkCaptcha, checkSmsCode } from '../domain/accounts/loginChecks';
import { findPersonByLogin, type Person } from '../domain/accounts/people';
import { HttpError } from '../httpError';
import { anything, flag, nonEmptyText, oneOf, optional, parseFields, text } from '../parseFields';
import { getCurrentUser, logIn, logOut, requireUser, resumeSession, type Session } from '../session';

/** The app sends the password Base64-encoded and reversed. */
const decodePassword = (sent: string) => Buffer.from([...sent].reverse().join(''), 'base64').toString('utf8');

/**
 * The access token is sent twice, at the top level and inside `extra`.
 */
export const toLoginResult = (person: Person, { accessToken }: Session) => ({
  userId: person.id,
  accessToken,
  redirect: '',
  extra: { source: person.extra.source, accessToken },
});

/**
 * A ticket with which another website of the brand opens the app, so that the visitor is logged in there too. Example:
 * "login-13800000001".
 */
const LOGIN_TICKET = /^login-(\d{11})$/;

export function loginRoutes(app: FastifyInstance) {
  app.get('/api/user/hasLogin', (request, reply) => {
    const { accessToken, ticket, token } = parseFields(request.query, {
      accessToken: optional(text),
      ticket: optional(text),
      token: optional(text),
      salespersonCode: optional(text),
      phone: optional(text),
      type: oneOf('hasLoginAction', 'checkUserIsLogin'),
    });
    // `ticket` wins over `token`, and either can hold the login ticket. "login-13800000001" gives
    // the mobile 13800000001; with any other text the match is null, and `mobile` becomes an empty
    // string.
    const [, mobile = ''] = LOGIN_TICKET.exec(ticket || token || '') ?? [];
    const ticketOwner = findPersonByLogin(app.state.people, mobile);
    // A ticket that belongs to a person starts a new session for them, even when an access token
    // was sent too. Otherwise the existing session is resumed, if there is one.
    const session = ticketOwner
      ? logIn(request, reply, ticketOwner)
      : resumeSession(request, reply, accessToken);
    // A session alone is not enough: its person must still be in the state, or the answer is
    // `isLogin: false` without a `result`.
    const person = session && app.state.people.find((one) => one.id === session.personId);
    return {
      isLogin: !!person,
      _csrf: app.state.csrf,
      ...(person && {
        result: {
          id: person.id,
          name: person.username,
          shopId: person.extra.o2oShopId ?? '',
          extra: { accessToken: session.accessToken },
        },
      }),
    };
  });

  app.post('/api/user/login/v2', (request, reply) => {
    const sent = parseFields(request.body, {
      loginBy: nonEmptyText,
      password: text,
      ed: oneOf('1'),
      isCompany: optional(flag),
      captcha: optional(text),
    });
    const { people, loginsNeedingCaptcha } = app.state;
    // The captcha is checked before the password, so a failed captcha ends the request before the
    // password is looked at. The set holds the login name exactly as it was typed.
    if (loginsNeedingCaptcha.has(sent.loginBy)) checkCaptcha(sent.captcha);
    const person = findPersonByLogin(people, sent.loginBy);
    // An unknown name and a wrong password give the same error, and both make the next attempt
    // with that name need a captcha. For the password "abc" the app sends "jJWY": reversed it is
    // "YWJj", the Base64 of "abc".
    if (!person || person.password !== decodePassword(sent.password)) {
      loginsNeedingCaptcha.add(sent.loginBy);
      throw new HttpError(400, '用户名或密码错误');
    }
    assertAccountOpen(person);
    // Reached only when the password is right and the account is open, so a login that
    // `assertAccountOpen` refuses keeps its captcha requirement.
    loginsNeedingCaptcha.delete(sent.loginBy);
    return toLoginResult(person, logIn(request, reply, person));
  });

  /** Logs in a user who came from a social network, to link that account. The backend doesn't store the link. */
  app.post('/api/usercenter/mobile/login', (request, reply) => {
    // The password is compared as it was sent, without `decodePassword`, so a body made for the
    // other password login doesn't work here.
    const { username, password } = parseFields(request.body, {
      username: nonEmptyText,
      password: nonEmptyText,
    });
    const person = findPersonByLogin(app.state.people, username);
    if (!person || person.password !== password) throw new HttpError(400, '用户名或密码错误');
    assertAccountOpen(person);
    return toLoginResult(person, logIn(request, reply, person));
  });

  /** Logs in the user whose social account belongs to this code. Only the code "linked" belongs to one: 13800000001. */
  app.get('/api/usercenter/mobile/token', (request, reply) => {
    const { code } = parseFields(request.query, { code: nonEmptyText });
    // The linked account is the first entry of `people`, so reordering that list changes who gets
    // logged in. For other codes the answer has no `userId`.
    const person = code === 'linked' ? app.state.people[0] : undefined;
    if (person) logIn(request, reply, person);
    return { userId: person?.id };
  });

  /** Called when the user scans the QR code of the website's login page, to log in there. */
  app.get('/api/quorvel/user/qr/scan', (request) => {
    // The `uuid` must be present, but its value isn't used; the answer depends only on the session
    // of the request.
    parseFields(request.query, { uuid: nonEmptyText });
    return requireUser(request).id;
  });

  app.post('/api/user/quick/login', (request, reply) => {
    const sent = parseFields(request.body, {
      mobile: nonEmptyText,
      code: text,
      isCompany: optional(flag),
      captcha: optional(text),
    });
    const person = findPersonByLogin(app.state.people, sent.mobile);
    // An unregistered number is reported before the code is looked at; this login doesn't create
    // accounts.
    if (!person) throw new HttpError(400, '该手机号尚未注册');
    checkSmsCode(sent.code);
    assertAccountOpen(person);
    return toLoginResult(person, logIn(request, reply, person));
  });

  app.get('/api/quorvel/user/login/need-captcha', (request) => {
    const { username } = parseFields(request.query, { username: text });
    // True after a failed password login with this exact name, until a login with it succeeds.
    return app.state.loginsNeedingCaptcha.has(username);
  });

  app.post('/api/user/logout', (request) => {
    // The body must parse, but the token in it isn't used: `logOut` gets only the request.
    parseFields(request.body, { accessToken: anything });
    logOut(request);
    return true;
  });

  app.get('/api/user', (request) => {
    const person = getCurrentUser(request);
    // Guests get a 401 here, whereas `/api/user/hasLogin` answers them with `isLogin: false`.
    if (!person) throw new HttpError(401, '用户未登录');
    return { id: person.id, name: person.username, username: person.username, extra: person.extra };
  });
}
