/*
 * Maps endpoints for messages, articles and marketing material to the transforms that shape their
 * responses. One transform describes a single record, and `arrayOf` or `pagedListOf` wraps it
 * where an endpoint returns several.
 */
import {
  arrayOf,
  emptyBody,
  numberAsText,
  pagedListOf,
  pickFields,
  type Transform,
  truthyValue,
} from './transforms';

/**
 * Used bare for a single article, in `arrayOf` for a lookup by ids and in `pagedListOf` for the
 * search, so a field added here appears in all three.
 */
const article = pickFields(
  'id name articleDesc content mainImage createdAt updatedAt readTime canShare extra',
  {
    quorvelMenu: pickFields('id name'),
  },
);

/**
 * Each entry pairs one `menu` with its articles, which carry just `id` and `name`; the text has to
 * come from an article endpoint.
 */
const menus = arrayOf(
  pickFields('orderIndex', {
    menu: pickFields('id name iconName'),
    articles: arrayOf(pickFields('id name')),
  }),
);

/**
 * Applies to the paged list only; the count and the notice have forms of their own.
 */
const material = pickFields(
  'id type title subtitle mainImage listArrayMainImage read readNum atype updatedAt',
);

/** Endpoints for messages, articles and marketing material. */
export const articlesAndMaterials: Record<string, Transform> = {
  'GET /api/msg/center/message/notice/count/all': numberAsText,
  'GET /api/msg/center/web/type/list': arrayOf(
    pickFields('typeId typeName level imageUrl noRead', { messageDto: pickFields('name sendTime') }),
  ),
  'GET /api/msg/center/:level/message/notice/paging': pagedListOf(
    pickFields('id name content image url read sendTime'),
  ),
  'GET /api/msg/center/:level/message/notice/read/all': emptyBody,
  'DELETE /api/msg/center/:level/message/notice/:id': truthyValue,

  'GET /api/quorvel/article/:id': article,
  'GET /api/quorvel/article/:id/o2o': article,
  'GET /api/quorvel/article/ids/:ids': arrayOf(article),
  'GET /api/quorvel/article/read': emptyBody,
  'GET /api/quorvel/article/search': pagedListOf(article),
  'GET /api/quorvel/article/menu/list': menus,
  'GET /api/quorvel/article/menu/listAll': menus,
  'GET /api/quorvel/article/menu/notice/children': arrayOf(pickFields('id name noRead')),
  'GET /api/quorvel/article/menu/notice/paging': pagedListOf(
    pickFields('id name', { extraMap: pickFields('isRead') }),
  ),

  'GET /api/quorvel/material/pagingByfront': pagedListOf(material),
  'GET /api/quorvel/material/selectCountByType': arrayOf(pickFields('type num')),
  'GET /api/quorvel/material/selectNoticeByNow': pickFields('id noticeContent'),
  'GET /api/quorvel/material/updateNum': emptyBody,
};
