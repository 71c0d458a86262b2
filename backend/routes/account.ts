import type { FastifyInstance } from 'fastify';
import { findPerson } from '../domain/accounts/people';
import { getShareInfo, toCustomerServiceInfo } from '../domain/accounts/shareInfo';
import { getOnboardingFlags } from '../domain/shops/sellerOnboarding';
import { HttpError } from '../httpError';
import { integer, optional, parseFields, text } from '../parseFields';
import { getCurrentUser, requireUser, setReferer } from '../session';

/** Account data that the app loads after the start and after a login. */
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

  /**
   * Called when a visitor opens a share link, to remember whose link it was. Returns the sharer's data, and the ID with
   * which the visitor shares links: their own, or the sharer's for guests.
   */
  app.post('/api/quorvel/share/track/v2', (request) => {
    const { shareId } = parseFields(request.query, { shareId: optional(text), isCsd: optional(text) });
    const [, digits] = shareId?.match(/^[SU](\d+)$/) ?? [];
    if (shareId && !digits) throw new HttpError(400, `"${shareId}" isn't a valid share ID`);
    const person = getCurrentUser(request);
    const sharer = digits ? app.state.people.find(({ id }) => id === Number(digits)) : person;
    if (sharer && sharer.id !== person?.id) setReferer(request, sharer.id);
    const { shareId: own } = person ? getShareInfo(app.state, person) : {};
    return { ...(sharer && getShareInfo(app.state, sharer)), ...(own && { shareId: own }) };
  });
}
