/*
 * Lets users read, count, mark and delete their messages. `messagesOf` picks the user's own
 * messages out of the shared `app.state.messages`, and the routes go through it, so nobody reaches
 * the messages of someone else. It returns a new array with the same message objects: changing a
 * message changes the state, while removing one needs the stored list.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { messageTypes } from '../domain/content/messages';
import { HttpError } from '../httpError';
import { PAGE_FIELDS, paginate } from '../pagination';
import { integer, oneOf, parseFields } from '../parseFields';
import { requireUser } from '../session';

export function messageRoutes(app: FastifyInstance) {
  /** The user's messages, newest first. */
  const messagesOf = (request: FastifyRequest, typeId?: number) => {
    const { id } = requireUser(request);
    // `filter` makes a new array, so `sort` doesn't reorder the stored messages. Without a
    // `typeId`, messages of all types are returned.
    return app.state.messages
      .filter((one) => one.personId === id && (typeId === undefined || one.typeId === typeId))
      .sort((one, other) => other.sendTime - one.sendTime);
  };
  const unread = (messages: { read: boolean }[]) => messages.filter(({ read }) => !read).length;
  const checkLevel = (request: FastifyRequest, typeId: number) => {
    const { level } = parseFields(request.params, { level: integer });
    // Type and level must match in the same entry; a known type under the level of another is
    // refused.
    if (!messageTypes.some((type) => type.typeId === typeId && type.level === level))
      throw new HttpError(400, '没有这类消息');
  };

  app.get('/api/msg/center/message/notice/count/all', (request) => {
    parseFields(request.query, { read: oneOf(0) });
    return unread(messagesOf(request));
  });

  app.get('/api/msg/center/web/type/list', (request) =>
    messageTypes.map((type) => {
      // Newest first, so `messages[0]` is the latest one. For a type without messages it is
      // undefined, and JSON leaves `messageDto` out.
      const messages = messagesOf(request, Number(type.typeId));
      return { ...type, noRead: unread(messages), messageDto: messages[0] };
    }),
  );

  app.get('/api/msg/center/:level/message/notice/paging', (request) => {
    const { typeId, ...page } = parseFields(request.query, { ...PAGE_FIELDS, typeId: integer });
    checkLevel(request, typeId);
    return paginate(messagesOf(request, typeId), page);
  });

  app.get('/api/msg/center/:level/message/notice/read/all', (request) => {
    const { typeId } = parseFields(request.query, { typeId: integer });
    checkLevel(request, typeId);
    // Marks the whole type as read, not just one page. The objects are shared with the state, so
    // the unread counts drop at once.
    for (const message of messagesOf(request, typeId)) message.read = true;
    return true;
  });

  app.delete('/api/msg/center/:level/message/notice/:id', (request) => {
    // The level must be a number but isn't compared with the type of the message.
    const { id } = parseFields(request.params, { level: integer, id: integer });
    const own = messagesOf(request).find((one) => one.id === id);
    // The position is looked up in the stored list, because the filtered and sorted copy has other
    // indexes. An unknown ID, or one of another user, removes nothing and returns false.
    if (own) app.state.messages.splice(app.state.messages.indexOf(own), 1);
    return !!own;
  });
}
