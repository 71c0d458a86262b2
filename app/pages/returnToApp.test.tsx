import { act, screen } from '@testing-library/react-native';
import { formatDate } from 'app/core/format/date';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';

const DAY_MS = 86_400_000;

/** Opens a screen. `returnAfter` simulates that the user leaves the app and returns to it after some days. */
async function openScreen(route: 'Coupons' | 'Footprint' | 'BillFlow' | 'News') {
  const app = await openTestApp({ as: '13800000001' });
  await app.open(route, {});
  return {
    ...app,
    async returnAfter(days: number) {
      app.advanceTime(days * DAY_MS);
      act(() => simulateDevice.setAppState('active'));
      await app.settled();
    },
  };
}

test('a coupon that expires while the app is in the background is no longer offered', async () => {
  const { returnAfter } = await openScreen('Coupons');
  expect(screen.getAllByText('立即使用').length).toBeGreaterThan(0);
  await returnAfter(400);
  expect(screen.queryAllByText('立即使用')).toHaveLength(0);
});

test('the browsing history includes the new day when the user returns to the app', async () => {
  const { returnAfter, backend } = await openScreen('Footprint');
  const lastDay = () => backend.requestsTo('GET /api/quorvel/browsing/item').at(-1)?.query;
  const before = lastDay();
  await returnAfter(1);
  expect(lastDay()).not.toEqual(before);
});

test('the user can select the new month for bills after returning to the app', async () => {
  const { returnAfter, press } = await openScreen('BillFlow');
  const shownMonth = formatDate(new Date(), 'YYYY-MM');
  await returnAfter(31);
  await press(shownMonth);
  const now = new Date();
  const month = now.getMonth() + 1;
  expect(screen.getByText(month === 1 ? `${now.getFullYear()}年` : `${month}月`)).toBeOnTheScreen();
});

test('new messages appear when the user returns to the app', async () => {
  const { returnAfter, backend } = await openScreen('News');
  const [message] = backend.state.messages;
  backend.state.messages.push({ ...message, id: 99_999, name: '包裹已签收', sendTime: Date.now() });
  await returnAfter(0);
  expect(screen.getByText('包裹已签收')).toBeOnTheScreen();
});
