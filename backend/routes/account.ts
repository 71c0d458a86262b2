import type { FastifyInstance } from 'fastify';
import { findPerson } from '../domain/accounts/people';
import { getShareInfo, toCustomerServiceInfo } from '../domain/accounts/shareInfo';
import { getOnboardingFlags } from '../domain/shops/sellerOnboarding';
import { HttpError } from '../httpError';
import { integer, optional, parseFields, text } from '../parseFields';
import { getCurrentUser, requireUser, setReferer } from '../session';

/** What the app reads of an account right after start and login. */
export function accountRoutes(app: FastifyInstance) {
  app.get('/api/user/my-profile', (request) => {
    const { id, username, nickname, realName, mobile, o2oMobile, email, avatar, birthday, gender } =
      requireUser(request);
    return { id, username, nickname, realName, mobile, o2oMobile, email, avatar, birthday, gender };
  });

  app.get<{ Params: { id: string } }>('/api/quorvel/user/:id', (request) => {
    requireUser(request);
    const person = findPerson(app.state.people, integer(request.params.id, 'id'));
    const { id, username, isRetailer } = person;
    const extra = { ...person.extra, ...getOnboardingFlags(app.state, person) };
    return { id, name: username, username, isRetailer, extra };
  });

  app.get('/api/quorvel/user/current/qiyu', (request) =>
    toCustomerServiceInfo(app.state, requireUser(request)),
  );

  app.get(
    '/api/track/getLdapSignage',
    (request) => getShareInfo(app.state, requireUser(request)).shopInfo ?? {},
  );

  /** Whose share brought the visitor, and under which id they share themselves: their own, or the one that brought them. */
  app.post('/api/quorvel/share/track/v2', (request) => {
    const { shareId } = parseFields(request.query, { shareId: optional(text), isCsd: optional(text) });
    const [, digits] = shareId?.match(/^[SU](\d+)$/) ?? [];
    if (shareId && !digits) throw new HttpError(400, `"${shareId}" isn't a valid share id`);
    const person = getCurrentUser(request);
    const sharer = digits ? app.state.people.find(({ id }) => id === Number(digits)) : person;
    if (sharer && sharer.id !== person?.id) setReferer(request, sharer.id);
    const { shareId: own } = person ? getShareInfo(app.state, person) : {};
    return { ...(sharer && getShareInfo(app.state, sharer)), ...(own && { shareId: own }) };
  });
}
