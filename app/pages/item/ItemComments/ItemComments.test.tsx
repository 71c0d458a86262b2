import { screen, waitFor } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

test("shows the reviews of the selected tab, even if another tab's response arrives later", async () => {
  const { open, press, backend } = await openTestApp();
  await open('ItemComments', { itemId: 10101, commentRate: 98 });
  backend.addFault('GET /api/comment/item/* 300ms');
  await press('晒图');
  backend.state.faults.length = 0;
  await press('追评');
  const getRequests = () => backend.requestsTo('GET /api/comment/item/10101');
  await waitFor(() => expect(getRequests().every(({ status }) => status)).toBe(true));
  const latest = getRequests().at(-1);
  expect(latest?.query).toMatchObject({ hasPursue: 'true', pageNo: '1' });
  expect(latest?.query).not.toHaveProperty('hasDisplay');
  await screen.findAllByText(/天后买家追评/);
});
