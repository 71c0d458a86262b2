import { act, fireEvent, screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';
import DesignHotSell from './DesignHotSell';

const SEARCH = 'GET /api/search';
const tabs = ['冰箱', '空调', '洗衣机'].map((name) => ({ name, q: name }));
const widget = { key: 'hotSell', component: 'hotSell/DesignHotSell', tabs };

test('a tab that failed to load still offers a retry after an earlier tab has loaded', async () => {
  const { backend, press, settled } = await openTestApp({ show: <DesignHotSell designContext={widget} /> });
  const respondToEarlierTab = backend.holdResponse(SEARCH, { times: 1 });
  fireEvent.press(screen.getByText('空调'));
  await act(async () => {});
  backend.state.faults.push({ path: '/api/search', status: 500, times: 1 });
  fireEvent.press(screen.getByText('洗衣机'));
  await act(async () => {});
  respondToEarlierTab();
  await settled();
  await press('重新加载');
  expect(screen.queryByText('重新加载')).toBeNull();
  expect(backend.requestsTo(SEARCH).map(({ status }) => status)).toEqual([200, 200, 500, 200]);
});
