import { screen } from '@testing-library/react-native';
import { phoneTells } from 'app/testing/phoneTells';
import { openTestApp } from 'app/testing/testApp';

test('a sale that ended while the phone slept is promised no longer, though no other follows', async () => {
  const { open, passTime } = await openTestApp();
  await open('SecKilling', { times: Array.from({ length: 24 }, (_, hour) => hour) });
  await screen.findByText('距结束');
  passTime(48 * 3_600_000);
  phoneTells.appState('active');
  await screen.findByText('暂无秒杀');
});
