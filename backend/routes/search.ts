import type { FastifyInstance } from 'fastify';
import { fields, integer, nonEmptyText, oneOf, optional, type Reader, text } from '../fields';
import { PAGE, pageOf } from '../paging';
import { bannerPicture, iconPicture } from '../pictures/address';
import { DEPARTMENTS } from '../records/departments';
import type { Category, Department } from '../records/listings/listing';
import { deliveryRegion } from '../records/regions';
import { cardOf, facetsOf, find, SORT_ORDERS, suggestionsFor } from '../records/search';
import { visitor } from '../session';

/** "12_15", the lists of search filters. */
const keys: Reader<string[]> = (value) =>
  value === undefined || value === '' ? [] : text(value, '').split('_');
const numbers: Reader<number[]> = (value, name) => keys(value, name).map((key) => integer(key, name));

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

const node = ({ id, name }: Category | Department, level: number, logo: string) => ({
  id,
  name,
  level,
  logo,
});

const categoryNode = (category: Category) => ({
  current: node(category, 2, iconPicture(category.listings[0].drawing, category.listings[0].finishes[0])),
  children: [],
});

const departmentNode = (department: Department) => ({
  current: node(department, 1, iconPicture(department.categories[0].listings[0].drawing)),
  children: department.categories.map(categoryNode),
});

/** The categories with their children: the top ones, or the ones asked for. */
const tree = (ids: number[]) => [
  ...DEPARTMENTS.filter(({ id }) => !ids.length || ids.includes(id)).map(departmentNode),
  ...DEPARTMENTS.flatMap(({ categories }) => categories)
    .filter(({ id }) => ids.includes(id))
    .map(categoryNode),
];

export function searchCalls(app: FastifyInstance) {
  app.get('/api/search', (request) => {
    const query = fields(request.query, {
      ...PAGE,
      clientId: optional(text),
      q: optional(text),
      fcid: numbers,
      bcids: numbers,
      bids: numbers,
      pids: numbers,
      shopId: optional(integer),
      attrs: keys,
      regionIds: optional(integer),
      stock_f: optional(oneOf('1')),
      p_f: optional(integer),
      p_t: optional(integer),
      sort: optional(oneOf(...Object.keys(SORT_ORDERS))),
    });
    const words = query.q?.trim() ?? '';
    if (words && query.clientId) {
      const earlier = app.state.searches.get(query.clientId) ?? [];
      app.state.searches.set(query.clientId, [words, ...earlier.filter((one) => one !== words)].slice(0, 10));
    }
    const found = find(app.state, {
      words,
      categoryIds: [...query.fcid, ...query.bcids],
      brandIds: query.bids,
      promotionIds: query.pids,
      shopId: query.shopId,
      attributes: query.attrs,
      isInStock: !!query.stock_f,
      region: deliveryRegion(query.regionIds),
      from: query.p_f,
      to: query.p_t,
    }).sort(SORT_ORDERS[query.sort ?? '0_0_0_0_0']);
    const { data, ...page } = pageOf(found, query);
    const person = visitor(request);
    const now = app.state.now();
    return {
      entities: { ...page, data: data.map((goods) => cardOf(app.state, goods, person, now)) },
      ...facetsOf(found),
    };
  });

  app.get('/api/quorvel/search/item/suggest', (request) =>
    suggestionsFor(app.state, fields(request.query, { keyword: nonEmptyText }).keyword.trim()),
  );

  app.get('/api/quorvel/hot-search', () => HOT_WORDS);

  app.get('/api/search/history/item', (request) => {
    const { clientId } = fields(request.query, { clientId: text });
    return app.state.searches.get(clientId) ?? [];
  });

  app.delete('/api/search/history/item/all', (request) => {
    app.state.searches.delete(fields(request.query, { clientId: text }).clientId);
    return true;
  });

  app.get('/api/quorvel/advertisement', () => {
    const picture = bannerPicture(
      '718x140',
      'dawn',
      'frenchDoor',
      'champagne',
      '以旧换新 至高补贴2000元',
      '旧机免费上门拆',
    );
    return { status: 1, detail: `<a href="/search-list?q=冰箱"><img src="${picture}"></a>` };
  });

  app.get('/api/quorvel/category/with/empty/childrenTree', (request) => {
    const { ids } = fields(request.query, { ids: optional(text) });
    return tree(ids?.split(',').map(Number) ?? []);
  });

  app.get('/api/frontCategories/childrenTree', (request) => {
    const { ids } = request.query as { ids?: string | string[] };
    return tree([ids ?? []].flat().map(Number));
  });
}
