/*
 * Serves the product search with its filters, suggestions and history, and the category tree. The
 * search route parses the query, remembers the words, searches, sorts and then cuts out one page.
 * The history lives in app.state.recentSearches, a map from client id to words that the search
 * route fills and the two history routes read and clear. The hot words and the advertisement are
 * fixed here and do not depend on what is searched.
 */
import type { FastifyInstance } from 'fastify';
import { DEPARTMENTS } from '../domain/catalog/departments';
import type { Category, Department } from '../domain/catalog/listings/listing';
import {
  getSearchFilters,
  getSuggestions,
  SORT_ORDERS,
  searchGoods,
  toItemCard,
} from '../domain/catalog/search';
import { getDeliveryRegion } from '../domain/regions';
import { getBannerUrl, getItemIconUrl } from '../images/imageUrls';
import { PAGE_FIELDS, paginate } from '../pagination';
import { type FieldParser, integer, nonEmptyText, oneOf, optional, parseFields, text } from '../parseFields';
import { getCurrentUser } from '../session';

/** Parses lists of search filters, such as "12_15". */
const parseKeys: FieldParser<string[]> = (value) =>
  value === undefined || value === '' ? [] : text(value, '').split('_');
/**
 * "12_15" becomes [12, 15], and a missing or empty value becomes an empty list.
 */
const parseNumbers: FieldParser<number[]> = (value, name) =>
  parseKeys(value, name).map((key) => integer(key, name));

const HOT_WORDS = [
  { name: '以旧换新', highLight: true },
  { name: '十字对开门冰箱' },
  { name: '洗烘一体' },
  { name: '1.5匹空调' },
  { name: '洗碗机' },
  { name: '空气炸锅' },
  { name: '零冷水热水器' },
  { name: '65英寸电视' },
];

/**
 * Departments are level 1 and categories level 2. The logo comes from the caller, because the two
 * choose their pictures differently.
 */
const toNode = ({ id, name }: Category | Department, level: number, logo: string) => ({
  id,
  name,
  level,
  logo,
});

/**
 * The icon shows the first listing in its first finish, so a category needs at least one listing;
 * an empty one would throw here.
 */
const toCategoryNode = (category: Category) => ({
  current: toNode(
    category,
    2,
    getItemIconUrl(category.listings[0].drawing, category.listings[0].finishes[0]),
  ),
  children: [],
});

/**
 * Takes its icon from the first listing of the first category, so neither list may be empty.
 */
const toDepartmentNode = (department: Department) => ({
  current: toNode(department, 1, getItemIconUrl(department.categories[0].listings[0].drawing)),
  children: department.categories.map(toCategoryNode),
});

/** All departments with their categories, or only the requested departments and categories. */
const getCategoryTree = (ids: number[]) => [
  ...DEPARTMENTS.filter(({ id }) => !ids.length || ids.includes(id)).map(toDepartmentNode),
  ...DEPARTMENTS.flatMap(({ categories }) => categories)
    .filter(({ id }) => ids.includes(id))
    .map(toCategoryNode),
];

export function searchRoutes(app: FastifyInstance) {
  app.get('/api/search', (request) => {
    const query = parseFields(request.query, {
      ...PAGE_FIELDS,
      clientId: optional(text),
      q: optional(text),
      fcid: parseNumbers,
      bcids: parseNumbers,
      bids: parseNumbers,
      pids: parseNumbers,
      shopId: optional(integer),
      attrs: parseKeys,
      regionIds: optional(integer),
      stock_f: optional(oneOf('1')),
      p_f: optional(integer),
      p_t: optional(integer),
      sort: optional(oneOf(...Object.keys(SORT_ORDERS))),
    });
    // Spaces around the words are cut, so that equal searches are recognised as equal in the
    // history.
    const words = query.q?.trim() ?? '';
    if (words && query.clientId) {
      // The latest search goes to the front and an earlier copy of it is dropped: with a, b, c
      // stored, searching for b gives b, a, c. Beyond ten entries the oldest is lost.
      const earlier = app.state.recentSearches.get(query.clientId) ?? [];
      app.state.recentSearches.set(
        query.clientId,
        [words, ...earlier.filter((one) => one !== words)].slice(0, 10),
      );
    }
    // fcid and bcids end up in one list of categories. A missing sort falls back to '0_0_0_0_0',
    // and the parser limits a sent one to the keys of SORT_ORDERS, so the lookup does not meet an
    // unknown key. Sorting has to come before paginate, or each page would be sorted by itself.
    const found = searchGoods(app.state, {
      words,
      categoryIds: [...query.fcid, ...query.bcids],
      brandIds: query.bids,
      promotionIds: query.pids,
      shopId: query.shopId,
      attributes: query.attrs,
      isInStock: !!query.stock_f,
      region: getDeliveryRegion(query.regionIds),
      minPrice: query.p_f,
      maxPrice: query.p_t,
    }).sort(SORT_ORDERS[query.sort ?? '0_0_0_0_0']);
    const { data, ...page } = paginate(found, query);
    const person = getCurrentUser(request);
    // Read once, so that the cards of a page are built for the same moment.
    const now = app.state.now();
    // The filters are derived from everything found and not from the page, so turning pages does
    // not narrow them.
    return {
      entities: { ...page, data: data.map((goods) => toItemCard(app.state, goods, person, now)) },
      ...getSearchFilters(found),
    };
  });

  app.get('/api/quorvel/search/item/suggest', (request) =>
    getSuggestions(app.state, parseFields(request.query, { keyword: nonEmptyText }).keyword.trim()),
  );

  app.get('/api/quorvel/hot-search', () => HOT_WORDS);

  app.get('/api/search/history/item', (request) => {
    const { clientId } = parseFields(request.query, { clientId: text });
    // The history belongs to a client id and not to a user, and an unknown id gives an empty list.
    return app.state.recentSearches.get(clientId) ?? [];
  });

  app.delete('/api/search/history/item/all', (request) => {
    app.state.recentSearches.delete(parseFields(request.query, { clientId: text }).clientId);
    return true;
  });

  app.get('/api/quorvel/advertisement', () => {
    const image = getBannerUrl(
      '718x140',
      'dawn',
      'frenchDoor',
      'champagne',
      '以旧换新 至高补贴2000元',
      '旧机免费上门拆',
    );
    return { status: 1, detail: `<a href="/search-list?q=冰箱"><img src="${image}" alt="以旧换新"></a>` };
  });

  app.get('/api/quorvel/category/with/empty/childrenTree', (request) => {
    const { ids } = parseFields(request.query, { ids: optional(text) });
    // "3,12" becomes [3, 12]; without ids, the empty list brings back the departments in full. If
    // a department and one of its categories are both asked for, the category appears twice:
    // inside the department and on its own.
    return getCategoryTree(ids?.split(',').map(Number) ?? []);
  });

  app.get('/api/frontCategories/childrenTree', (request) => {
    // A query that repeats ids arrives as an array, a single one as a string. Wrapping and
    // flattening covers both, and a missing value gives an empty list.
    const { ids } = request.query as { ids?: string | string[] };
    return getCategoryTree([ids ?? []].flat().map(Number));
  });
}
