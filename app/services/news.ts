import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { Message, MessageKind, MessageType } from 'app/domain/message';
import type { PageQuery, Paging } from 'app/domain/paging';

export const getNewTypes = () => httpClient.get<MessageType[]>(url`/api/msg/center/web/type/list`).list();

export const getMessageList = ({ level, ...query }: MessageKind & PageQuery) =>
  httpClient.get<Paging<Message>>(url`/api/msg/center/${level}/message/notice/paging`).query(query).page();

export const deleteMessage = ({ level, id }: { level: Id; id: Id }) =>
  httpClient.delete(url`/api/msg/center/${level}/message/notice/${id}`).succeeded();

export const readAll = ({ level, typeId }: MessageKind) =>
  httpClient.get(url`/api/msg/center/${level}/message/notice/read/all`).query({ typeId }).succeeded();

/** Number of messages that the user has read (1) or not read (0). */
export const getReadMsgAll = (query: { read: 0 | 1 }) =>
  httpClient.get<number>(url`/api/msg/center/message/notice/count/all`).query(query).number();
