import { wait } from 'app/core/wait';
import { coalesceRuns } from './coalesceRuns';
import { createPager, type PageRequest, type PageResult } from './pager';

interface Sent {
  request: PageRequest;
  respond: (response: PageResult<string>) => void;
  fail: () => Promise<void>;
}

/** Starts a pager with two rows per page, and records its requests. */
function startPager() {
  const sent: Sent[] = [];
  const pager = createPager<string>({
    fetchPage: (request) =>
      new Promise<void>((resolve, reject) => {
        sent.push({
          request,
          respond(response) {
            pager.receivePage(request, response);
            resolve();
          },
          async fail() {
            reject(new Error('No network'));
            await Promise.resolve();
            await Promise.resolve();
          },
        });
      }),
    isLast: ({ page, total }) => page * 2 >= total,
    pageSize: 2,
  });
  return { pager, sent };
}

const getRowsAndStatus = ({ pager }: ReturnType<typeof startPager>) => {
  const { rows, status } = pager.getState();
  return [rows.join(''), status];
};

test('loads page after page until every row is there', () => {
  const list = startPager();
  list.pager.load();
  list.pager.next();
  expect(list.sent).toHaveLength(1);
  list.sent[0].respond({ data: ['a', 'b'], total: 3 });
  expect(getRowsAndStatus(list)).toEqual(['ab', 'idle']);

  list.pager.next();
  list.pager.next();
  expect(list.sent.map(({ request }) => request.pageNo)).toEqual([1, 2]);
  list.sent[1].respond({ data: ['c'], total: 3 });
  expect(getRowsAndStatus(list)).toEqual(['abc', 'allLoaded']);
  list.pager.next();
  expect(list.sent).toHaveLength(2);
});

test.each<[string, PageResult<string>, string[]]>([
  ['exactly one page', { data: ['a', 'b'], total: 2 }, ['ab', 'allLoaded']],
  ['an array, which is the complete list', ['a', 'b', 'c', 'd', 'e'], ['abcde', 'allLoaded']],
  ['no rows', { data: [], total: 0, empty: true }, ['', 'allLoaded']],
  ['no content', undefined, ['', 'allLoaded']],
  ['invalid data', { data: 'oops' as unknown as string[], total: 9 }, ['', 'idle']],
])('accepts a first response with %s', (_, response, expected) => {
  const list = startPager();
  list.pager.load();
  list.sent[0].respond(response);
  expect(getRowsAndStatus(list)).toEqual(expected);
});

test('ignores the responses to superseded requests, even if they arrive first', async () => {
  const list = startPager();
  list.pager.load();
  list.sent[0].respond({ data: ['a', 'b'], total: 9 });
  list.pager.next();
  const isReloaded = list.pager.reload();
  const second = list.pager.restart();
  const [, nextPage, oldReload, reload] = list.sent;
  nextPage.respond({ data: ['c', 'd'], total: 9 });
  oldReload.respond({ data: ['x'], total: 1 });
  expect(getRowsAndStatus(list)).toEqual(['', 'firstLoad']);
  expect(await isReloaded).toBe(true);

  reload.respond({ data: ['A', 'B'], total: 9 });
  await second;
  expect(getRowsAndStatus(list)).toEqual(['AB', 'idle']);
  expect(list.pager.getState().refreshing).toBe(false);
});

test('`retry` loads the failed page again and keeps the other rows', async () => {
  const list = startPager();
  list.pager.load();
  await list.sent[0].fail();
  expect(getRowsAndStatus(list)).toEqual(['', 'failed']);
  list.pager.retry();
  list.sent[1].respond({ data: ['a', 'b'], total: 4 });

  list.pager.next();
  await list.sent[2].fail();
  expect(getRowsAndStatus(list)).toEqual(['ab', 'failed']);
  list.pager.next();
  list.pager.retry();
  list.pager.retry();
  expect(list.sent.map(({ request }) => request.pageNo)).toEqual([1, 1, 2, 2]);
  list.sent[3].respond({ data: ['c', 'd'], total: 4 });
  expect(getRowsAndStatus(list)).toEqual(['abcd', 'allLoaded']);
});

test('`reload` keeps the current rows until the response arrives, and if the request fails', async () => {
  const list = startPager();
  list.pager.load();
  list.sent[0].respond(['a']);
  const reload = list.pager.reload();
  expect(getRowsAndStatus(list)).toEqual(['a', 'allLoaded']);
  await list.sent[1].fail();
  expect(await reload).toBe(false);
  expect(getRowsAndStatus(list)).toEqual(['a', 'failed']);
});

test('`refreshInPlace` reloads all loaded pages at once, and changes nothing if the request fails', async () => {
  const list = startPager();
  list.pager.load();
  list.sent[0].respond({ data: ['a', 'b'], total: 9 });
  list.pager.next();
  list.sent[1].respond({ data: ['c', 'd'], total: 9 });

  list.pager.refreshInPlace();
  await list.sent[2].fail();
  expect(getRowsAndStatus(list)).toEqual(['abcd', 'idle']);
  list.pager.next();
  list.sent[3].respond({ data: ['e', 'f'], total: 9 });

  list.pager.refreshInPlace();
  expect(list.sent[4].request).toMatchObject({ pageNo: 1, pages: 4 });
  list.sent[4].respond({ data: [...'Xabcdefg'], total: 10 });
  expect(getRowsAndStatus(list)).toEqual(['Xabcdefg', 'idle']);
  list.pager.next();
  expect(list.sent[5].request.pageNo).toBe(5);
});

test('loads the next page if the user reaches the end during `refreshInPlace`, even if that fails', async () => {
  const list = startPager();
  list.pager.load();
  list.sent[0].respond({ data: ['a', 'b'], total: 9 });
  list.pager.refreshInPlace();
  list.pager.next();
  expect(getRowsAndStatus(list)).toEqual(['ab', 'loading']);
  await list.sent[1].fail();
  list.pager.refreshInPlace();
  expect(getRowsAndStatus(list)).toEqual(['ab', 'loading']);
  await list.sent[3].fail();
  list.sent[4].respond({ data: ['c', 'd'], total: 9 });
  expect(getRowsAndStatus(list)).toEqual(['abcd', 'idle']);
});

/**
 * A pager that ends when it has all rows, with a server whose rows can be deleted. The server reports
 * `getMissingCount()` rows more than it returns.
 */
function createTestPager(names: string, getMissingCount = () => 0) {
  const server = [...names];
  let requestCount = 0;
  const pager = createPager<string>({
    async fetchPage(request) {
      requestCount += 1;
      const data = server.slice((request.pageNo - 1) * 3, request.pageNo * 3);
      await Promise.resolve();
      pager.receivePage(request, { data, total: server.length + getMissingCount() });
    },
    isLast: ({ rows, total: all }) => rows.length >= all,
    pageSize: 3,
    keyExtractor: (row) => row,
  });
  const settled = () => wait();
  return {
    pager,
    settled,
    async remove(row: string) {
      server.splice(server.indexOf(row), 1);
      pager.remove(row);
    },
    /** Loads pages until the list ends. Returns the rows and the number of requests. */
    async scroll() {
      for (requestCount = 0; pager.getState().status === 'idle' && requestCount < 20; ) {
        pager.next();
        await settled();
      }
      return `${pager.getState().rows.join('')} after ${requestCount}`;
    },
  };
}

test.each([
  ['one row', 'b', 'acdefgh after 2'],
  ['more rows than a page has', 'bcde', 'afgh after 2'],
  ['every loaded row', 'abcdef', 'gh after 0'],
])('after the removal of %s, the rows that move up are still loaded', async (_, removed, expected) => {
  const { pager, settled, remove, scroll } = createTestPager('abcdefgh');
  await pager.load();
  pager.next();
  await settled();
  for (const row of removed) await remove(row);
  await settled();
  expect(await scroll()).toBe(expected);
});

test('skips no row if one is removed while the next page is loading', async () => {
  const { pager, remove, scroll } = createTestPager('abcdefgh');
  await pager.load();
  pager.next();
  await remove('a');
  expect(await scroll()).toMatch('bcdefgh');
});

test('ends even if the server returns fewer rows than it reports', async () => {
  const { pager, scroll } = createTestPager('abcde', () => 1);
  await pager.load();
  expect(await scroll()).toBe('abcde after 2');
});

test('`coalesceRuns` runs once more if it was called during a run', async () => {
  const ends: ((result: string) => void)[] = [];
  const reload = coalesceRuns(() => new Promise<string>((resolve) => ends.push(resolve)));
  const all = [reload.start(), reload.start(), reload.start()];
  expect(ends).toHaveLength(1);
  ends[0]('old');
  await Promise.resolve();
  await Promise.resolve();
  expect(ends).toHaveLength(2);
  ends[1]('new');
  expect(await Promise.all(all)).toEqual(['new', 'new', 'new']);
  expect(reload.running()).toBeUndefined();
});
