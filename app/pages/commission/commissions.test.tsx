import { fireEvent, screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';
import type { BackendState } from 'backend/state';

test("searching a shop's commissions for a buyer replaces the filter from the route params", async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000005' });
  const getQueries = (list: string) =>
    backend
      .requestsTo(`GET /api/quorvel/share/o2o/${list}`)
      .map(({ query }) => query as Record<string, string>);
  await open('O2ORelatedOrder', { filterType: 2 });
  const field = await screen.findByPlaceholderText('请输入买家手机号');
  fireEvent.changeText(field, '138 0000-0017');
  await press('查询');
  expect(await screen.findAllByText('许清和')).not.toHaveLength(0);
  expect(screen.queryByText('马千里')).toBeNull();
  await press('退款明细');
  expect(getQueries('orders')).toMatchObject([
    { filterType: '2', buyerName: '' },
    { buyerName: '13800000017' },
  ]);
  expect(getQueries('orders')[1]).not.toHaveProperty('filterType');
  expect(getQueries('refunds')).toMatchObject([{ filterType: '2', buyerName: '', channel: '' }]);
});

test('a promoter can search for the commission on a product, even if a link to the screen has just started the app', async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000004' });
  await open('CommissionRuleDesc');
  await screen.findAllByText('3.50%');
  await press('搜索');
  const field = screen.getByPlaceholderText('请输入关键字');
  fireEvent.changeText(field, '没有这个产品');
  fireEvent(field, 'submitEditing');
  expect(await screen.findByText('抱歉，未查询到该产品~')).toBeOnTheScreen();
  await press('取消');
  expect(await screen.findAllByText('3.50%')).not.toHaveLength(0);
  expect(backend.requestsTo('GET /api/quorvel/commission/paging')).toEqual([]);
});

test('a product opened from the commissions shows its price while the item loads', async () => {
  const { open, backend } = await openTestApp({ as: '13800000003' });
  await open('CommissionRuleDesc');
  const [product] = await screen.findAllByText('曜岑 16升燃气热水器 零冷水 水伺服恒温');
  const respond = backend.holdResponse('GET /api/quorvel/item/*/for-view');
  fireEvent.press(product);
  expect(await screen.findByText(/2299/)).toBeOnTheScreen();
  respond();
});

/** Adds a copy of the last order that this seller earned a commission on. */
function addSimilarOrder({ orders, payments }: BackendState['ledger'], refererId: number) {
  const id = 999_001;
  const template = orders.findLast((order) => order.refererId === refererId);
  const payment = payments.find(({ orderIds }) => template && orderIds.includes(template.id));
  if (!template || !payment)
    throw new Error(`The test data has no paid order that user ${refererId} referred`);
  orders.push({
    ...template,
    id,
    placedAt: Date.now(),
    lines: template.lines.map((line) => ({ ...line, id })),
  });
  payments.push({ ...payment, id, orderIds: [id] });
}

test("an order placed while the user scrolls through the commissions doesn't duplicate a row", async () => {
  const { open, settled, backend } = await openTestApp({ as: '13800000002' });
  await open('SalesOrderRelated');
  const [row] = await screen.findAllByText(/^下单时间/);
  addSimilarOrder(backend.state.ledger, 1002);
  fireEvent.scroll(row, {
    nativeEvent: {
      contentOffset: { x: 0, y: 2400 },
      contentSize: { width: 360, height: 3000 },
      layoutMeasurement: { width: 360, height: 600 },
    },
  });
  await settled();
  const times = screen.getAllByText(/^下单时间/).map(({ props }) => props.children);
  expect(times.length).toBeGreaterThan(10);
  expect(new Set(times).size).toBe(times.length);
});

test("a partner shop can open the orders of a member who hasn't earned it a reward yet", async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000005' });
  for (const person of backend.state.people) person.invitedBy = person.id === 1008 ? 1005 : undefined;
  await open('O2ORecommendCommission');
  await screen.findByText('未成交');
  await press('查看明细');
  expect(await screen.findByText('佣金明细')).toBeOnTheScreen();
  expect(backend.requestsTo('GET /api/quorvel/share/o2o/orders')).toMatchObject([
    { query: { buyerId: '1008' } },
  ]);
});

test('reading a notice lowers the unread count on the Me tab', async () => {
  const { open, press } = await openTestApp({ as: '13800000005' });
  await open('Me');
  await screen.findByText('29');
  await press('总部通知');
  await press('本月佣金结算时间说明');
  await press('返回');
  await press('返回');
  expect(await screen.findByText('28')).toBeOnTheScreen();
});
