import type { IncomingMessage } from 'node:http';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { findPerson, type Person } from './domain/accounts/people';
import { OFFICIAL_SHOP_ID } from './domain/catalog/catalog';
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

/** The user who sent the request, or undefined for a guest. */
export function getCurrentUser(request: FastifyRequest): Person | undefined {
  const session = getSession(request);
  return session && findPerson(request.server.state.people, session.personId);
}

/** Returns the user who sent the request. Guests get a 401. */
export function requireUser(request: FastifyRequest): Person {
  const person = getCurrentUser(request);
  if (!person) throw new HttpError(401, '用户未登录');
  return person;
}

/** Returns the owner of a partner shop who sent the request. Other users get a 403. */
export function requireSeller(request: FastifyRequest): Person {
  const person = requireUser(request);
  if (!person.extra.o2oShopId) throw new HttpError(403, '没有权限');
  return person;
}

const SHOP_HEADER = 'x-partner-shop';

/**
 * In a partner shop, the app adds "/o2o" to the path of its requests, and usually a `shopId`. This function removes
 * both, so that each endpoint needs only one route. In a handler, `getRequestedShopId` returns the shop.
 */
export function rewritePartnerShopUrl(request: IncomingMessage): string {
  const [path, query = ''] = (request.url ?? '/').split('?');
  if (!/^\/(wechat\/)?api\/.*\/o2o$/.test(path)) return request.url ?? '/';
  const fields = new URLSearchParams(query);
  request.headers[SHOP_HEADER] = fields.get('shopId') ?? '';
  fields.delete('shopId');
  return `${path.slice(0, -'/o2o'.length)}?${fields}`;
}

/** Whether the request was sent in a partner shop. To find out which one, use `getRequestedShopId`. */
export const isInPartnerShop = (request: FastifyRequest) => SHOP_HEADER in request.headers;

/**
 * For account endpoints, the app uses URLs with /mobile/ and the web edition uses URLs without it. Converts them to the
 * app's form, so that each endpoint needs only one route.
 */
export const rewriteWebAccountUrl = (url: string) =>
  url.replace(/^\/api\/usercenter\/(?!mobile\/)/, '/api/usercenter/mobile/');

/** Whether the request comes from the web edition, which has no partner shops. */
export const isFromWebEdition = (request: FastifyRequest) => request.headers['qu-channel'] === '5';

/**
 * The shop that the request is about. If the request names none, it is the partner shop that the user owns or is a
 * customer of, or else the official shop.
 */
export function getRequestedShopId(request: FastifyRequest): number {
  const requestedId = Number(request.headers[SHOP_HEADER]);
  if (requestedId || isFromWebEdition(request)) return requestedId || OFFICIAL_SHOP_ID;
  const { extra } = getCurrentUser(request) ?? {};
  return Number(extra?.o2oShopId || extra?.o2oShopIdRelation) || OFFICIAL_SHOP_ID;
}

/**
 * Remembers whose share link the visitor has opened last. It is stored by session cookie, so `logIn` copies it to the
 * new session.
 */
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

/** Returns the session of the cookie. If there is none, restores the session that the access token belongs to. */
export function resumeSession(request: FastifyRequest, reply: FastifyReply, accessToken?: string) {
  const current = getSession(request);
  if (current) return current;
  const earlier = [...request.server.state.sessions].find(([, one]) => one.accessToken === accessToken);
  if (earlier) setCookie(reply, earlier[0]);
  else if (!getSessionCookie(request)) setCookie(reply, crypto.randomUUID());
  return earlier?.[1];
}

/**
 * Makes all session cookies invalid, as if they had expired. A phone can restore its session with the stored access
 * token.
 */
export function expireSessionCookies({ sessions }: Pick<BackendState, 'sessions'>) {
  const logins = [...sessions.values()];
  sessions.clear();
  for (const login of logins) sessions.set(crypto.randomUUID(), login);
}

/**
 * Rejects writes without the headers that the app sends. Other websites can't set them, which prevents CSRF attacks.
 */
export function requireCsrfToken(app: FastifyInstance) {
  app.addHook('preHandler', async (request) => {
    if (!WRITES.includes(request.method) || request.url.startsWith('/_backend/')) return;
    if (request.headers['x-requested-with'] !== 'XMLHttpRequest')
      throw new HttpError(403, 'set the header x-requested-with to XMLHttpRequest');
    if (request.headers['x-csrf-token'] !== app.state.csrf)
      throw new HttpError(
        403,
        'set the header x-csrf-token to the _csrf of the last /api/user/hasLogin response',
      );
  });
}
