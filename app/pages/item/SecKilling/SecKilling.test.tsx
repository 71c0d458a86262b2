import { screen } from '@testing-library/react-native';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';
import { findGoods } from 'backend/domain/catalog/catalog';
import { TEST_ITEMS } from 'backend/domain/catalog/testItems';

const times = Array.from({ length: 24 }, (_, hour) => hour);

test('an item is advertised by the text of its HTML', async () => {
  const { backend, open } = await openTestApp();
  findGoods(backend.state.catalog, TEST_ITEMS.flashSale).item.advertise = '<p>看得见的<b>酥脆</b>&nbsp;</p>';
  await open('SecKilling', { times });
  await screen.findByText('看得见的酥脆');
});

test('a sale that ended while the phone slept is promised no longer, though no other follows', async () => {
  const { open, advanceTime } = await openTestApp();
  await open('SecKilling', { times });
  await screen.findByText('距结束');
  advanceTime(48 * 3_600_000);
  simulateDevice.setAppState('active');
  await screen.findByText('暂无秒杀');
});
