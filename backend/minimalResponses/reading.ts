/*
 * Describes the reduced answers for messages, articles and materials, keyed by method and route
 * pattern. `row` keeps the named fields, `list` applies a shape to each element, and `page` adds
 * `total` and `empty` around a list in `data`. Calls whose answer isn't needed use `done`, which
 * returns undefined, and the message count becomes text: 12 turns into `'12'`.
 */
import { digits, done, list, page, row, type Say, yes } from './say';

/**
 * Used for single articles, lists and search pages alike. `row` skips fields that a record lacks,
 * so an article without `content` simply has no such key.
 */
const article = row('id name articleDesc content mainImage createdAt updatedAt readTime canShare extra', {
  quorvelMenu: row('id name'),
});

/**
 * Each menu entry carries its articles by `id` and `name` only.
 */
const menus = list(row('orderIndex', { menu: row('id name iconName'), articles: list(row('id name')) }));

const material = row('id type title subtitle mainImage listArrayMainImage read readNum atype updatedAt');

/** Messages, articles and materials. */
export const reading: Record<string, Say> = {
  'GET /api/msg/center/message/notice/count/all': digits,
  'GET /api/msg/center/web/type/list': list(
    row('typeId typeName level imageUrl noRead', { messageDto: row('name sendTime') }),
  ),
  'GET /api/msg/center/:level/message/notice/paging': page(row('id name content image url read sendTime')),
  'GET /api/msg/center/:level/message/notice/read/all': done,
  'DELETE /api/msg/center/:level/message/notice/:id': yes,

  'GET /api/quorvel/article/:id': article,
  'GET /api/quorvel/article/:id/o2o': article,
  'GET /api/quorvel/article/ids/:ids': list(article),
  'GET /api/quorvel/article/read': done,
  'GET /api/quorvel/article/search': page(article),
  'GET /api/quorvel/article/menu/list': menus,
  'GET /api/quorvel/article/menu/listAll': menus,
  'GET /api/quorvel/article/menu/notice/children': list(row('id name noRead')),
  'GET /api/quorvel/article/menu/notice/paging': page(row('id name', { extraMap: row('isRead') })),

  'GET /api/quorvel/material/pagingByfront': page(material),
  'GET /api/quorvel/material/selectCountByType': list(row('type num')),
  'GET /api/quorvel/material/selectNoticeByNow': row('id noticeContent'),
  'GET /api/quorvel/material/updateNum': done,
};
