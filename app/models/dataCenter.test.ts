import { screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

const REPORT = 'GET /api/quorvel/report/app';
const summaryAt = '2027-01-08 10:00:00';

async function openReports() {
  const app = await openTestApp({ as: '13800000007' });
  const { store, backend } = app;
  const setResponse = (path: string, response: unknown) => {
    backend.state.faults.length = 0;
    backend.addFault(`${REPORT}/${path} ${JSON.stringify(response)}`);
  };
  return { ...app, setResponse, reports: () => store.getState().dataCenter };
}

test('stores a report without rows, but keeps the previous one if the new one has no `summaryAt`', async () => {
  const { store, setResponse, reports } = await openReports();
  const load = () =>
    store.dispatch({ type: 'dataCenter/getItemTopListByType', payload: { type: 'saleFee' } });
  const report = { summaryAt, data: [{ name: '冰箱' }] };
  setResponse('item/top/lists/sale/fee', report);
  await load();
  setResponse('item/top/lists/sale/fee', { data: [] });
  await expect(load()).rejects.toThrow();
  expect(reports().item.saleFee).toEqual(report);
  setResponse('item/top/lists/sale/fee', { summaryAt });
  await load();
  expect(reports().item.saleFee).toEqual({ summaryAt, data: [] });
});

test('ignores sales without a channel', async () => {
  const { store, open, setResponse, reports } = await openReports();
  const [all, android, withoutChannel] = [
    { channel: 0, payFee: 3 },
    { channel: 4, payFee: 2 },
    { payFee: 1 },
  ];
  setResponse('trade/analytic', { summaryAt, data: [android, withoutChannel, all] });
  await store.dispatch({ type: 'dataCenter/getTradeAll' });
  expect(reports().trade).toEqual({ summaryAt, all, subItems: [android] });
  setResponse('trade/analytic', { summaryAt, data: [android] });
  await open('DataAnalysis');
  await screen.findAllByText(/^0\.00/);
});

test("an HTML error page of a gateway doesn't show the message for users without access", async () => {
  const { open, backend } = await openReports();
  backend.state.faults.push({
    path: '/api/quorvel/report/app/main/all',
    status: 500,
    body: '<html>oops</html>',
  });
  await open('DataCenter');
  await screen.findByText('当前网络异常，请稍后重试');
  expect(screen.queryByText('您无权查看此页面')).toBeNull();
});
