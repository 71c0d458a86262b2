import { wait } from 'app/core/wait';
import { coalesceRuns } from './coalesceRuns';
import { createPager, type PageRequest, type PageResult } from './pager';

interface Sent {
  request: PageRequest;
  answer: (response: PageResult<string>) => void;
  fail: () => Promise<void>;
}

/** A pager with two rows a page, and the requests that it has sent. */
function start() {
  const sent: Sent[] = [];
  const pager = createPager<string>({
    fetchPage: (request) =>
      new Promise<void>((resolve, reject) => {
        sent.push({
          request,
          answer(response) {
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

const look = ({ pager }: ReturnType<typeof start>) => {
  const { rows, status } = pager.getState();
  return [rows.join(''), status];
};

test('loads page after page until every row is there', () => {
  const list = start();
  list.pager.load();
  list.pager.next();
  expect(list.sent).toHaveLength(1);
  list.sent[0].answer({ data: ['a', 'b'], total: 3 });
  expect(look(list)).toEqual(['ab', 'idle']);

  list.pager.next();
  list.pager.next();
  expect(list.sent.map(({ request }) => request.pageNo)).toEqual([1, 2]);
  list.sent[1].answer({ data: ['c'], total: 3 });
  expect(look(list)).toEqual(['abc', 'allLoaded']);
  list.pager.next();
  expect(list.sent).toHaveLength(2);
});

test.each<[string, PageResult<string>, string[]]>([
  ['as many rows as a page holds', { data: ['a', 'b'], total: 2 }, ['ab', 'allLoaded']],
  ['a bare list, which is complete', ['a', 'b', 'c', 'd', 'e'], ['abcde', 'allLoaded']],
  ['no rows', { data: [], total: 0, empty: true }, ['', 'allLoaded']],
  ['nothing', undefined, ['', 'allLoaded']],
  ['nonsense', { data: 'oops' as unknown as string[], total: 9 }, ['', 'idle']],
])('the first answer holds %s', (_, response, expected) => {
  const list = start();
  list.pager.load();
  list.sent[0].answer(response);
  expect(look(list)).toEqual(expected);
});

test('what an older request brings is dropped, whichever answer comes first', async () => {
  const list = start();
  list.pager.load();
  list.sent[0].answer({ data: ['a', 'b'], total: 9 });
  list.pager.next();
  const isReloaded = list.pager.reload();
  const second = list.pager.restart();
  const [, nextPage, oldReload, reload] = list.sent;
  nextPage.answer({ data: ['c', 'd'], total: 9 });
  oldReload.answer({ data: ['x'], total: 1 });
  expect(look(list)).toEqual(['', 'firstLoad']);
  expect(await isReloaded).toBe(true);

  reload.answer({ data: ['A', 'B'], total: 9 });
  await second;
  expect(look(list)).toEqual(['AB', 'idle']);
  expect(list.pager.getState().refreshing).toBe(false);
});

test('a page that failed is asked for again, and the rows stay', async () => {
  const list = start();
  list.pager.load();
  await list.sent[0].fail();
  expect(look(list)).toEqual(['', 'failed']);
  list.pager.retry();
  list.sent[1].answer({ data: ['a', 'b'], total: 4 });

  list.pager.next();
  await list.sent[2].fail();
  expect(look(list)).toEqual(['ab', 'failed']);
  list.pager.next();
  list.pager.retry();
  list.pager.retry();
  expect(list.sent.map(({ request }) => request.pageNo)).toEqual([1, 1, 2, 2]);
  list.sent[3].answer({ data: ['c', 'd'], total: 4 });
  expect(look(list)).toEqual(['abcd', 'allLoaded']);
});

test('the old rows stay until a reload is answered, also when it fails', async () => {
  const list = start();
  list.pager.load();
  list.sent[0].answer(['a']);
  const reload = list.pager.reload();
  expect(look(list)).toEqual(['a', 'allLoaded']);
  await list.sent[1].fail();
  expect(await reload).toBe(false);
  expect(look(list)).toEqual(['a', 'failed']);
});

test('a renewal brings all rows held, or leaves them as they are and goes on to the next page', async () => {
  const list = start();
  list.pager.load();
  list.sent[0].answer({ data: ['a', 'b'], total: 9 });
  list.pager.next();
  list.sent[1].answer({ data: ['c', 'd'], total: 9 });

  list.pager.refreshInPlace();
  await list.sent[2].fail();
  expect(look(list)).toEqual(['abcd', 'idle']);
  list.pager.next();
  list.sent[3].answer({ data: ['e', 'f'], total: 9 });

  list.pager.refreshInPlace();
  expect(list.sent[4].request).toMatchObject({ pageNo: 1, pages: 4 });
  list.sent[4].answer({ data: [...'Xabcdefg'], total: 10 });
  expect(look(list)).toEqual(['Xabcdefg', 'idle']);
  list.pager.next();
  expect(list.sent[5].request.pageNo).toBe(5);
});

test('who comes to the end while the list is renewed gets the next page, also when the renewal fails', async () => {
  const list = start();
  list.pager.load();
  list.sent[0].answer({ data: ['a', 'b'], total: 9 });
  list.pager.refreshInPlace();
  list.pager.next();
  expect(look(list)).toEqual(['ab', 'loading']);
  await list.sent[1].fail();
  list.pager.refreshInPlace();
  expect(look(list)).toEqual(['ab', 'loading']);
  await list.sent[3].fail();
  list.sent[4].answer({ data: ['c', 'd'], total: 9 });
  expect(look(list)).toEqual(['abcd', 'idle']);
});

/** A pager that ends with as many rows as there are, over a server whose rows can be deleted. */
function createTestPager(names: string, total = () => 0) {
  const server = [...names];
  let asked = 0;
  const pager = createPager<string>({
    async fetchPage(request) {
      asked += 1;
      const data = server.slice((request.pageNo - 1) * 3, request.pageNo * 3);
      await Promise.resolve();
      pager.receivePage(request, { data, total: server.length + total() });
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
    /** Goes on for as long as the list asks for more. */
    async scroll() {
      for (asked = 0; pager.getState().status === 'idle' && asked < 20; ) {
        pager.next();
        await settled();
      }
      return `${pager.getState().rows.join('')} after ${asked}`;
    },
  };
}

test.each([
  ['one row', 'b', 'acdefgh after 2'],
  ['more rows than a page holds', 'bcde', 'afgh after 2'],
  ['every row held', 'abcdef', 'gh after 0'],
])('what moves up is still shown after the removal of %s', async (_, removed, expected) => {
  const { pager, settled, remove, scroll } = createTestPager('abcdefgh');
  await pager.load();
  pager.next();
  await settled();
  for (const row of removed) await remove(row);
  await settled();
  expect(await scroll()).toBe(expected);
});

test('a page that was on its way during a removal leaves no gap', async () => {
  const { pager, remove, scroll } = createTestPager('abcdefgh');
  await pager.load();
  pager.next();
  await remove('a');
  expect(await scroll()).toMatch('bcdefgh');
});

test('a list ends although fewer rows came than there are said to be', async () => {
  const { pager, scroll } = createTestPager('abcde', () => 1);
  await pager.load();
  expect(await scroll()).toBe('abcde after 2');
});

test('a run asked for meanwhile happens once, afterwards', async () => {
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
