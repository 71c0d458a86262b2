import { getBannerUrl } from 'backend/images/imageUrls';
import { expect, test } from './fixtures';

test('back returns from an item and a campaign page to the home page', async ({ app }) => {
  await app.waitForText('限时秒杀');
  await app.tap('冰箱');
  expect(await app.routes()).toEqual(['Home', 'SearchList']);
  await app.back();
  await app.tap('以旧换新');
  await app.waitForText('以旧换新季');
  await app.tap('曜岑 512升十字对开门冰箱 一级能效双变频');
  expect(await app.routes()).toEqual(['Home', 'DesignPage', 'Item']);
  await app.back();
  await app.back();
  await app.waitForText('限时秒杀');
  expect(await app.routes()).toEqual(['Home']);
});

test('the home page stays visible without a network, and is refreshed when the network is back', async ({
  app,
  context,
  backend,
}) => {
  await app.waitForText('新品首发');
  await context.setOffline(true);
  // Only the second return to the tab reloads the page.
  for (const _ of [1, 2]) {
    await app.tap('分类');
    await app.tap('首页');
  }
  await app.waitForText('新品首发');
  const home = backend.server.state.cmsPages.find(({ path }) => path === '/homeIndex');
  if (home) home.data = home.data.replace('新品首发', '刚刚上新');
  await context.setOffline(false);
  await app.waitForText('刚刚上新');
});

test('the tab strip sticks to the top, and selecting a tab changes the items below it', async ({
  app,
  page,
}) => {
  await app.waitForText('新品首发');
  await page.mouse.move(195, 500);
  for (const _ of [1, 2, 3, 4]) {
    await page.mouse.wheel(0, 900);
    await app.settled();
  }
  await app.tap('洗护');
  await app.waitForText('曜岑 10公斤滚筒洗衣机 超微净泡 智能投放');
});

test('when the tab strip sticks to the top again, it still shows the selected tab', async ({ app, page }) => {
  await app.waitForText('新品首发');
  await page.mouse.move(195, 500);
  const scroll = async (length: number) => {
    for (const _ of [1, 2, 3, 4]) {
      await page.mouse.wheel(0, length / 4);
      await app.settled();
    }
  };
  await scroll(3600);
  await app.tap('厨电');
  await app.tap('小家电');
  await scroll(-3600);
  await scroll(3600);
  await expect(app.frame.getByRole('tab', { name: '小家电' }).last()).toBeInViewport({ ratio: 1 });
});

test('a tab that was scrolled far down starts at its first items when it is selected again', async ({
  app,
}) => {
  await app.scrollToEnd();
  await app.tap('洗护');
  await app.tap('为你推荐');
  await expect(app.frame.getByText('到期会提醒，自己就能换')).toBeInViewport();
});

test('dragging up at the end of a category opens the next one', async ({ app }) => {
  await app.tap('分类');
  await app.waitForText('酒柜');
  await app.drag('继续上滑，看看洗衣机', [0, -300]);
  await app.tap('干衣机');
  expect(await app.routes()).toEqual(['Category', 'SearchList']);
  await app.back();
  await app.waitForText('洗衣机频道');
});

test('an anchor scrolls to its section, even if it is far down the page', async ({ app, backend }) => {
  const part = (key: string, title: string, url = {}) => ({
    key,
    component: 'text',
    type: 'component',
    content: { data: { title, url } },
    __styles: { height: 300 },
  });
  const between = Array.from({ length: 12 }, (_, index) => part(`${index}`, `第${index}段`));
  const layout = [part('top', '看售后', { page: 'comp', query: 'service' }), ...between];
  const data = JSON.stringify([...layout, part('service', '售后说明'), part('a', '一'), part('b', '二')]);
  backend.server.state.cmsPages.push({ id: 900, path: '/special_activity_page/long', name: '长页', data });
  await app.open('DesignPage', { pageSrc: 'long' });
  await app.tap('看售后');
  await expect.poll(async () => (await app.frame.getByText('售后说明').boundingBox())?.y).toBeLessThan(80);
});

test("a campaign page doesn't shift while its images and data load", async ({ app, backend, page }) => {
  const src = getBannerUrl('750x400', 'dawn', 'giftBox', 'red', '活动', '图片');
  const widgets = [
    ['image', { src }],
    ['multipleImage', { items: [{ src }] }],
    ['richText', { html: `<p>说明</p><img src="${src}" width="100%">` }],
    ['seckill', { times: Array.from({ length: 12 }, (_, index) => ({ hour: 2 * index })) }],
    ['countdown', { images: { processing: { url: src, width: 750, height: 400 } } }],
  ] as const;
  const layout = widgets.flatMap(([component, data], index) => [
    { key: `${index}`, component, type: 'component', content: { data } },
    {
      key: `text ${index}`,
      component: 'text',
      type: 'component',
      content: { data: { title: `第${index}段` } },
    },
  ]);
  const data = JSON.stringify(layout);
  backend.server.state.cmsPages.push({
    id: 900,
    path: '/special_activity_page/slow',
    name: '曜岑商城活动',
    data,
  });
  await page.route(/\/img\//, async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 300));
    await route.continue();
  });
  const shiftedTexts = await page.evaluateHandle(() => {
    const texts: (string | null | undefined)[] = [];
    new PerformanceObserver((list) => {
      const entries = list.getEntries() as (PerformanceEntry & { sources: { node?: Node | null }[] })[];
      for (const { node } of entries.flatMap(({ sources }) => sources)) texts.push(node?.textContent);
    }).observe({ type: 'layout-shift' });
    return texts;
  });
  await app.open('DesignPage', { pageSrc: 'slow' });
  await app.waitForText('第2段');
  expect(await shiftedTexts.jsonValue()).toEqual([]);
});
