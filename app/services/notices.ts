import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { HeadquartersNotice, NoticeMenu } from 'app/domain/notice';
import type { PageQuery, Paging } from 'app/domain/paging';

export const getNoticeMenus = (menuId: Id) =>
  httpClient.get<NoticeMenu[]>(url`/api/quorvel/article/menu/notice/children/o2o`).query({ menuId }).list();

export const getNotices = (query: PageQuery & { menuId: Id }) =>
  httpClient
    .get<Paging<HeadquartersNotice>>(url`/api/quorvel/article/menu/notice/paging/o2o`)
    .query(query)
    .page();
