import { screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';
import { AppState } from 'react-native';

test('a sale that ended while the phone slept is promised no longer, though no other follows', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { open, passTime } = await openTestApp();
  await open('SecKilling', { times: Array.from({ length: 24 }, (_, hour) => hour) });
  await screen.findByText('距结束');
  passTime(48 * 3_600_000);
  for (const [event, hear] of listen.mock.calls) if (event === 'change') hear('active');
  await screen.findByText('暂无秒杀');
});
