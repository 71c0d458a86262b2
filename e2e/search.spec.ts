import type { AppPage } from '../scripts/browser/AppPage';
import { expect, test } from './fixtures';

const HEADER_HEIGHT = 80;

/** The prices of the visible item cards, in reading order. */
const getVisiblePrices = ({ frame }: AppPage) =>
  frame
    .getByText(/^¥\d/)
    .filter({ visible: true })
    .evaluateAll(
      (texts, header) =>
        texts
          .map((text) => ({ position: text.getBoundingClientRect(), text: text.textContent ?? '' }))
          .filter(({ position }) => position.top > header && position.bottom < window.innerHeight)
          .sort((a, b) => a.position.top - b.position.top || a.position.left - b.position.left)
          .map(({ text }) => Number.parseFloat(text.slice(1))),
      HEADER_HEIGHT,
    );

test('search results can be sorted and filtered, and back returns to the same position', async ({
  app,
  page,
}) => {
  await app.tap('搜索');
  await app.type('对开门冰箱 焕新补贴', '曜岑');
  await page.keyboard.press('Enter');
  await app.waitForText('曜岑 512升十字对开门冰箱 一级能效双变频');
  expect(await app.routes()).toEqual(['Home', 'SearchList']);

  await app.tap('价格');
  await app.tap('价格');
  const dearest = await getVisiblePrices(app);
  expect(dearest).toEqual([...dearest].sort((a, b) => b - a));

  await app.tap('筛选');
  await app.tap('仅查看有货');
  await app.tap('确定');
  await app.scrollToEnd();
  await app.waitForText('没有更多啦');
  const atTheEnd = await getVisiblePrices(app);
  expect(atTheEnd).toEqual([...atTheEnd].sort((a, b) => b - a));

  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, -500);
  await app.settled();
  const position = await getVisiblePrices(app);
  await page.mouse.click(100, 400);
  await app.settled();
  expect(await app.routes()).toEqual(['Home', 'SearchList', 'Item']);
  await app.back();
  expect(await getVisiblePrices(app)).toEqual(position);
  await app.tap('回到顶部');
  await app.waitForText('曜岑');
});

test('a page of search results that failed to load is requested again, so that no items are missing', async ({
  app,
  backend,
}) => {
  await app.open('SearchList', { q: '曜岑' });
  backend.server.state.faults.push({ path: '/api/search', status: 500, times: 1 });
  await app.scrollToEnd();
  await app.waitForText('没有更多啦');
  const pages = backend.server.state.recordedRequests
    .filter(({ path }) => path === '/api/search')
    .map(({ query }) => (query as { pageNo: string }).pageNo);
  expect(pages).toEqual(['1', '2', '2', '3']);
});
