import { bestSellers } from 'backend/records/designs/campaigns';
import { cards, heading, layoutOf, widget } from 'backend/records/designs/widgets';
import { expect, journey } from './journey';

const HEADER = 44;

journey(
  'the first tap on an anchor leads to its place, while the page above still loads',
  async ({ app, mall }) => {
    const { catalogue, designs } = mall.server.state;
    const items = [{ text: '去厨电', url: { page: 'comp', query: 'kitchen' } }];
    const manyCards = Array.from({ length: 8 }, () => cards(catalogue, 'half', 10101, 10102));
    const data = layoutOf(
      widget('navigationBar', { items }),
      ...manyCards,
      bestSellers,
      { ...heading('厨电在此'), key: 'kitchen' },
      ...manyCards,
    );
    designs.push({ id: 990, path: '/special_activity_page/anchors', name: '锚点', data });
    mall.addFault('GET /api/search 700ms');
    await app.open('DesignPage', { pageSrc: 'anchors' });
    await app.tap('去厨电');
    const top = async () => (await app.frame.getByText('厨电在此').boundingBox())?.y ?? 0;
    await expect.poll(top).toBeLessThan(HEADER + 30);
    expect(await top()).toBeGreaterThan(HEADER);
  },
);
