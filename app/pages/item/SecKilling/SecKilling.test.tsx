import { screen } from '@testing-library/react-native';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';
import { findGoods } from 'backend/domain/catalog/catalog';
import { TEST_ITEMS } from 'backend/domain/catalog/testItems';

const times = Array.from({ length: 24 }, (_, hour) => hour);

test('shows the advertising text of an item without its HTML tags', async () => {
  const { backend, open } = await openTestApp();
  findGoods(backend.state.catalog, TEST_ITEMS.flashSale).item.advertise = '<p>看得见的<b>酥脆</b>&nbsp;</p>';
  await open('SecKilling', { times });
  await screen.findByText('看得见的酥脆');
});

test('removes a flash sale that has ended while the phone was asleep, even if no other one follows', async () => {
  const { open, advanceTime } = await openTestApp();
  await open('SecKilling', { times });
  await screen.findByText('距结束');
  advanceTime(48 * 3_600_000);
  simulateDevice.setAppState('active');
  await screen.findByText('暂无秒杀');
});
