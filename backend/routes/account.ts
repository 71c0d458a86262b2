import type { FastifyInstance } from 'fastify';
import { fields, integer, optional, text } from '../fields';
import { HttpError } from '../httpError';
import { merchantStates } from '../records/merchants';
import { personById } from '../records/people';
import { customerCard, signOf } from '../records/shares';
import { member, setReferer, visitor } from '../session';

/** What the app reads of an account right after start and login. */
export function accountCalls(app: FastifyInstance) {
  app.get('/api/user/my-profile', (request) => {
    const { id, username, nickname, realName, mobile, o2oMobile, email, avatar, birthday, gender } =
      member(request);
    return { id, username, nickname, realName, mobile, o2oMobile, email, avatar, birthday, gender };
  });

  app.get<{ Params: { id: string } }>('/api/quorvel/user/:id', (request) => {
    member(request);
    const person = personById(app.state.people, integer(request.params.id, 'id'));
    const { id, username, isRetailer } = person;
    const extra = { ...person.extra, ...merchantStates(app.state, person) };
    return { id, name: username, username, isRetailer, extra };
  });

  app.get('/api/quorvel/user/current/qiyu', (request) => customerCard(app.state, member(request)));

  app.get('/api/track/getLdapSignage', (request) => signOf(app.state, member(request)).shopInfo ?? {});

  /** Whose share brought the visitor, and under which id they share themselves: their own, or the one that brought them. */
  app.post('/api/quorvel/share/track/v2', (request) => {
    const { shareId } = fields(request.query, { shareId: optional(text), isCsd: optional(text) });
    const [, digits] = shareId?.match(/^[SU](\d+)$/) ?? [];
    if (shareId && !digits) throw new HttpError(400, `"${shareId}" is no share id`);
    const person = visitor(request);
    const sharer = digits ? app.state.people.find(({ id }) => id === Number(digits)) : person;
    if (sharer && sharer.id !== person?.id) setReferer(request, sharer.id);
    const { shareId: own } = person ? signOf(app.state, person) : {};
    return { ...(sharer && signOf(app.state, sharer)), ...(own && { shareId: own }) };
  });
}
