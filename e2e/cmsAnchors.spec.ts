import { bestSellers } from 'backend/domain/content/cmsPages/campaigns';
import { createLayout, createWidget, heading, itemCards } from 'backend/domain/content/cmsPages/widgets';
import { expect, test } from './fixtures';

const HEADER = 44;

test('the first tap on an anchor scrolls to its section, even if the page above it is still loading', async ({
  app,
  backend,
}) => {
  const { catalog, cmsPages } = backend.server.state;
  const items = [{ text: '去厨电', url: { page: 'comp', query: 'kitchen' } }];
  const manyCards = Array.from({ length: 8 }, () => itemCards(catalog, 'half', 10101, 10102));
  const data = createLayout(
    createWidget('navigationBar', { items }),
    ...manyCards,
    bestSellers,
    { ...heading('厨电在此'), key: 'kitchen' },
    ...manyCards,
  );
  cmsPages.push({ id: 990, path: '/special_activity_page/anchors', name: '锚点', data });
  backend.addFault('GET /api/search 700ms');
  await app.open('DesignPage', { pageSrc: 'anchors' });
  await app.tap('去厨电');
  const top = async () => (await app.frame.getByText('厨电在此').boundingBox())?.y ?? 0;
  await expect.poll(top).toBeLessThan(HEADER + 30);
  expect(await top()).toBeGreaterThan(HEADER);
});
