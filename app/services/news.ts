import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';

/** How many messages of the user are read (1) or unread (0). */
export const getReadMsgAll = (query: { read: 0 | 1 }) =>
  httpClient.get<number>(url`/api/msg/center/message/notice/count/all`).query(query).number();
