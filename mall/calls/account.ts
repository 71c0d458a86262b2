import type { FastifyInstance } from 'fastify';
import { fields, oneOf, optional, text, whole } from '../fields';
import { personById } from '../records/people';
import { member } from '../session';

/** What the app reads of an account right after start and login. */
export function accountCalls(app: FastifyInstance) {
  app.get('/api/user/my-profile', (request) => {
    const { id, username, nickname, realName, mobile, o2oMobile, email, avatar, birthday, gender } =
      member(request);
    return { id, username, nickname, realName, mobile, o2oMobile, email, avatar, birthday, gender };
  });

  app.get<{ Params: { id: string } }>('/api/quorvel/user/:id', (request) => {
    member(request);
    const { id, username, isRetailer, extra } = personById(app.state.people, whole(request.params.id, 'id'));
    return { id, name: username, username, isRetailer, extra };
  });

  app.get('/api/quorvel/user/current/qiyu', (request) => {
    const { nickname, extra } = member(request);
    return { user: { name: nickname, extra }, shopType: 0 };
  });

  app.get('/api/msg/center/message/notice/count/all', (request) => {
    fields(request.query, { read: oneOf(0) });
    member(request);
    return 3;
  });

  app.post('/api/quorvel/share/track/v2', (request) => {
    fields(request.query, { shareId: optional(text), isCsd: optional(text) });
    return {};
  });
}
