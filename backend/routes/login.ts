import type { FastifyInstance } from 'fastify';
import { anything, fields, flag, nonEmptyText, oneOf, optional, text } from '../fields';
import { HttpError } from '../httpError';
import { checkCaptcha, checkCode, refuseClosed } from '../records/checks';
import { type Person, personByLogin } from '../records/people';
import { logIn, logOut, member, resumeLogin, type Session, visitor } from '../session';

/** The app sends the Base64 of the typed password, backwards. */
const typedPassword = (sent: string) => Buffer.from([...sent].reverse().join(''), 'base64').toString('utf8');

export const loginResult = (person: Person, { accessToken }: Session) => ({
  userId: person.id,
  accessToken,
  redirect: '',
  extra: { source: person.extra.source, accessToken },
});

/** "login-13800000001": by what another site of the maker has its visitor logged in. */
const HANDED_OVER = /^login-(\d{11})$/;

export function loginCalls(app: FastifyInstance) {
  app.get('/api/user/hasLogin', (request, reply) => {
    const { accessToken, ticket, token } = fields(request.query, {
      accessToken: optional(text),
      ticket: optional(text),
      token: optional(text),
      salespersonCode: optional(text),
      phone: optional(text),
      type: oneOf('hasLoginAction', 'checkUserIsLogin'),
    });
    const [, mobile = ''] = HANDED_OVER.exec(ticket || token || '') ?? [];
    const newcomer = personByLogin(app.state.people, mobile);
    const session = newcomer ? logIn(request, reply, newcomer) : resumeLogin(request, reply, accessToken);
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
    const sent = fields(request.body, {
      loginBy: nonEmptyText,
      password: text,
      ed: oneOf('1'),
      isCompany: optional(flag),
      captcha: optional(text),
    });
    const { people, suspects } = app.state;
    if (suspects.has(sent.loginBy)) checkCaptcha(sent.captcha);
    const person = personByLogin(people, sent.loginBy);
    if (!person || person.password !== typedPassword(sent.password)) {
      suspects.add(sent.loginBy);
      throw new HttpError(400, '用户名或密码错误');
    }
    refuseClosed(person);
    suspects.delete(sent.loginBy);
    return loginResult(person, logIn(request, reply, person));
  });

  /** Links the social account that the person came with. */
  app.post('/api/usercenter/mobile/login', (request, reply) => {
    const { username, password } = fields(request.body, { username: nonEmptyText, password: nonEmptyText });
    const person = personByLogin(app.state.people, username);
    if (!person || person.password !== password) throw new HttpError(400, '用户名或密码错误');
    refuseClosed(person);
    return loginResult(person, logIn(request, reply, person));
  });

  /** Whose the social account is that gave this code; "linked" is the one of the first shopper. */
  app.get('/api/usercenter/mobile/token', (request, reply) => {
    const { code } = fields(request.query, { code: nonEmptyText });
    const person = code === 'linked' ? app.state.people[0] : undefined;
    if (person) logIn(request, reply, person);
    return { userId: person?.id };
  });

  /** A computer shows this address as a code; whoever opens it with their login is logged in there. */
  app.get('/api/quorvel/user/qr/scan', (request) => {
    fields(request.query, { uuid: nonEmptyText });
    return member(request).id;
  });

  app.post('/api/user/quick/login', (request, reply) => {
    const sent = fields(request.body, {
      mobile: nonEmptyText,
      code: text,
      isCompany: optional(flag),
      captcha: optional(text),
    });
    const person = personByLogin(app.state.people, sent.mobile);
    if (!person) throw new HttpError(400, '该手机号尚未注册');
    checkCode(sent.code);
    refuseClosed(person);
    return loginResult(person, logIn(request, reply, person));
  });

  app.get('/api/quorvel/user/login/need-captcha', (request) => {
    const { username } = fields(request.query, { username: text });
    return app.state.suspects.has(username);
  });

  app.post('/api/user/logout', (request) => {
    fields(request.body, { accessToken: anything });
    logOut(request);
    return true;
  });

  app.get('/api/user', (request) => {
    const person = visitor(request);
    if (!person) throw new HttpError(401, '用户未登录');
    return { id: person.id, name: person.username, username: person.username, extra: person.extra };
  });
}
