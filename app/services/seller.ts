import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';

/** How many notices below a menu the shop's owner hasn't read. */
export const getUnreadNoticeNum = (menuId: Id) =>
  httpClient.get<number>(url`/api/quorvel/article/menu/count/unread/o2o`).query({ menuId }).number();
