import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as edition from 'app/core/edition';
import { openTestApp } from 'app/testing/testApp';

// Use the web version of the sensor, which has a button instead of detecting a shake.
jest.mock('app/core/device/ShakeSensor', () => jest.requireActual('app/core/device/ShakeSensor.web'));

jest.mock('app/core/edition', () => ({
  __esModule: true,
  ...jest.requireActual('app/core/edition'),
}));

test('tapping two presents quickly draws two prizes, which are shown one after the other', async () => {
  const { open, settled, backend } = await openTestApp({ as: '13800000001' });
  await open('DesignPage', { pageSrc: 'member-day' });
  fireEvent.press(await screen.findByText('摇一摇'));
  const [first, second] = await screen.findAllByLabelText('抽奖');
  act(() => {
    fireEvent.press(first);
    fireEvent.press(second);
  });
  await waitFor(() =>
    expect(backend.requestsTo('POST /api/quorvel/lottery-promotion/9301/drawn')).toHaveLength(2),
  );
  await settled();
  expect(await screen.findByText('恭喜您获得')).toBeOnTheScreen();
  expect(screen.queryAllByLabelText('抽奖')).toHaveLength(0);

  fireEvent.press(screen.getByText('请填写奖品收货信息'));
  for (const label of ['姓 名:', '手机号:', '地 址:'])
    fireEvent.changeText(screen.getByLabelText(label), label === '手机号:' ? '13800000001' : '小满');
  fireEvent.press(screen.getByText('确认'));
  expect(await screen.findByText('很遗憾，没有中奖')).toBeOnTheScreen();
});

test('without a shake sensor the presents fall automatically until a draw succeeds', async () => {
  jest.replaceProperty(edition, 'hasShakeSensor', false);
  const { open, settled, backend } = await openTestApp({ as: '13800000001' });
  backend.addFault('POST /api/quorvel/lottery-promotion/9301/drawn 500');
  await open('DesignPage', { pageSrc: 'member-day' });
  const tapOne = async () => fireEvent.press((await screen.findAllByLabelText('抽奖'))[0]);
  await tapOne();
  await waitFor(() => expect(screen.queryAllByLabelText('抽奖')).toHaveLength(0));
  backend.state.faults.length = 0;
  await tapOne();
  await screen.findByText('恭喜您获得');
  await settled();
  expect(screen.queryAllByLabelText('抽奖')).toHaveLength(0);
});
