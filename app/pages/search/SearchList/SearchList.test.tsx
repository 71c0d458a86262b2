import { act, fireEvent, screen } from '@testing-library/react-native';
import { wait } from 'app/core/wait';
import { openTestApp } from 'app/testing/testApp';

type TestApp = Awaited<ReturnType<typeof openTestApp>>;

/** Parameters of all search requests so far, without those that every search sends. */
const queries = ({ backend }: TestApp) =>
  backend.requestsTo('GET /api/search').map(({ query }) => {
    const { clientId, pageSize, regionIds, ...params } = query as Record<string, string>;
    return params;
  });

test('a search sends its words, filters and sort order, and a new search resets the filters and the sort order', async () => {
  const app = await openTestApp();
  await app.open('SearchList', { q: '冰箱', bids: '1_2' });
  await app.press('价格');
  await app.press('筛选');
  await app.press('一级');
  await app.press('512升');
  await app.press('仅查看有货');
  await app.press('确定');
  await app.press('价格');
  await app.press('筛选');
  await app.press('确定');

  await app.press('冰箱');
  fireEvent.changeText(screen.getByDisplayValue('冰箱'), '空调');
  await app.press('搜索');
  const first = { q: '冰箱', bids: '1_2', pageNo: '1' };
  const filters = { attrs: '能效等级:一级_总容积:512升', stock_f: '1' };
  expect(queries(app)).toEqual([
    first,
    { ...first, sort: '1_0_0_0_0' },
    { ...first, ...filters, sort: '1_0_0_0_0' },
    { ...first, ...filters, sort: '2_0_0_0_0' },
    { q: '空调', pageNo: '1' },
  ]);
  // After a reload, a browser repeats the search from the route params.
  expect(app.store.getState().router.routes.at(-1)?.params).toEqual({ q: '空调' });
});

/** Returns the names of the items on the screen. The dot excludes the search term in the header. */
const shownNames = () => screen.queryAllByText(/.冰箱/).map((name) => name.props.children);

test("a slow response doesn't replace the results of a newer search", async () => {
  const app = await openTestApp();
  await app.open('SearchList', { q: '冰箱' });
  app.backend.state.faults.push({ path: '/api/search', delay: 400, times: 1 });
  fireEvent.press(screen.getByText('销量'));
  await app.press('评价');
  const best = shownNames();
  await act(() => wait(500));
  expect(shownNames()).toEqual(best);
});

test("if the results can't be sorted, an error with a retry button replaces the unsorted ones", async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const app = await openTestApp();
  await app.open('SearchList', { q: '冰箱' });
  app.backend.state.faults.push({ path: '/api/search', status: 502 });
  await app.press('销量');
  expect(shownNames()).toEqual([]);
  expect(queries(app)).toHaveLength(2);
  app.backend.state.faults.length = 0;
  await app.press('重新加载');
  expect(shownNames()).not.toEqual([]);
});

test('after returning from a second search, the first one shows its own results and filters again', async () => {
  const app = await openTestApp();
  await app.open('SearchList', { q: '冰箱' });
  const fridges = shownNames();
  await app.open('CityList');
  await app.open('SearchList', { q: '空调' });
  await app.back();
  await app.back();
  expect(shownNames()).toEqual(fridges);
  await app.press('筛选');
  await app.press('606升');
  await app.press('确定');
  await app.press('筛选');
  screen.getByText('512升');
});
