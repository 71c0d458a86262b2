import type { IncomingMessage } from 'node:http';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { findPerson, type Person } from './domain/accounts/people';
import { OWN_SHOP_ID } from './domain/catalog/catalog';
import { HttpError } from './httpError';
import type { BackendState } from './state';

export interface Session {
  personId: number;
  accessToken: string;
}

const COOKIE = 'msid';
const WRITES = ['POST', 'PUT', 'PATCH', 'DELETE'];

const getSessionCookie = (request: FastifyRequest) =>
  request.headers.cookie?.match(new RegExp(`(?:^|;\\s*)${COOKIE}=([^;]+)`))?.[1] ?? '';

const setCookie = (reply: FastifyReply, value: string) =>
  reply.header('set-cookie', `${COOKIE}=${value}; Path=/; HttpOnly; SameSite=Lax`);

const getSession = (request: FastifyRequest) => request.server.state.sessions.get(getSessionCookie(request));

/** Who is asking, or undefined for a guest. */
export function getCurrentUser(request: FastifyRequest): Person | undefined {
  const session = getSession(request);
  return session && findPerson(request.server.state.people, session.personId);
}

/** Who is asking; a guest is refused. */
export function requireUser(request: FastifyRequest): Person {
  const person = getCurrentUser(request);
  if (!person) throw new HttpError(401, '用户未登录');
  return person;
}

/** Who is asking; only owners of a partner shop get an answer. */
export function requireSeller(request: FastifyRequest): Person {
  const person = requireUser(request);
  if (!person.extra.o2oShopId) throw new HttpError(403, '没有权限');
  return person;
}

const SHOP_HEADER = 'x-partner-shop';

/**
 * While a partner shop is current, the app asks under the same path with "/o2o" at its end and mostly with the shop's
 * id. Calls are written once, for the path without it; who cares asks `getRequestedShopId`.
 */
export function rewritePartnerShopUrl(request: IncomingMessage): string {
  const [path, query = ''] = (request.url ?? '/').split('?');
  if (!/^\/(wechat\/)?api\/.*\/o2o$/.test(path)) return request.url ?? '/';
  const fields = new URLSearchParams(query);
  request.headers[SHOP_HEADER] = fields.get('shopId') ?? '';
  fields.delete('shopId');
  return `${path.slice(0, -'/o2o'.length)}?${fields}`;
}

/** A partner shop is current; calls that name their shops themselves don't tell here which one. */
export const isInPartnerShop = (request: FastifyRequest) => SHOP_HEADER in request.headers;

/** The app asks the account centre in a branch of its own, a browser doesn't. Calls are written for the app. */
export const rewriteWebAccountUrl = (address: string) =>
  address.replace(/^\/api\/usercenter\/(?!mobile\/)/, '/api/usercenter/mobile/');

/** Asked from the web edition, which knows no partner's shop. */
export const isFromWebEdition = (request: FastifyRequest) => request.headers['qu-channel'] === '5';

/** The shop that is asked. Not every call names it: then it is that of the account, as its owner or customer. */
export function getRequestedShopId(request: FastifyRequest): number {
  const named = Number(request.headers[SHOP_HEADER]);
  if (named || isFromWebEdition(request)) return named || OWN_SHOP_ID;
  const { extra } = getCurrentUser(request) ?? {};
  return Number(extra?.o2oShopId || extra?.o2oShopIdRelation) || OWN_SHOP_ID;
}

/** Whose share brought somebody counts from their first page on, also through a login. */
export function setReferer(request: FastifyRequest, sharerId: number) {
  request.server.state.referers.set(getSessionCookie(request), sharerId);
}

export const getReferer = (request: FastifyRequest) =>
  request.server.state.referers.get(getSessionCookie(request));

export function logIn(request: FastifyRequest, reply: FastifyReply, person: Person): Session {
  const session = { personId: person.id, accessToken: crypto.randomUUID() };
  const id = crypto.randomUUID();
  const { sessions } = request.server.state;
  sessions.delete(getSessionCookie(request));
  sessions.set(id, session);
  const referer = getReferer(request);
  if (referer && referer !== person.id) request.server.state.referers.set(id, referer);
  setCookie(reply, id);
  return session;
}

export const logOut = (request: FastifyRequest) =>
  request.server.state.sessions.delete(getSessionCookie(request));

/** The session behind the cookie; without one, the stored access token brings its login back. */
export function resumeSession(request: FastifyRequest, reply: FastifyReply, accessToken?: string) {
  const current = getSession(request);
  if (current) return current;
  const earlier = [...request.server.state.sessions].find(([, one]) => one.accessToken === accessToken);
  if (earlier) setCookie(reply, earlier[0]);
  else if (!getSessionCookie(request)) setCookie(reply, crypto.randomUUID());
  return earlier?.[1];
}

/** Ends all sessions; a phone's stored access token brings its login back. */
export function expireSessionCookies({ sessions }: Pick<BackendState, 'sessions'>) {
  const logins = [...sessions.values()];
  sessions.clear();
  for (const login of logins) sessions.set(crypto.randomUUID(), login);
}

/** What every write of the app carries: a page of another origin can't send it. */
export function requireCsrfToken(app: FastifyInstance) {
  app.addHook('preHandler', async (request) => {
    if (!WRITES.includes(request.method) || request.url.startsWith('/_mall/')) return;
    if (request.headers['x-requested-with'] !== 'XMLHttpRequest')
      throw new HttpError(403, 'header x-requested-with must be XMLHttpRequest');
    if (request.headers['x-csrf-token'] !== app.state.csrf)
      throw new HttpError(403, 'header x-csrf-token must be the _csrf of the last /api/user/hasLogin');
  });
}
