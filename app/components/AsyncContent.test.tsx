import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type RequestState, useRequest } from 'app/core/loading/useRequest';
import { ScreenFocusProvider } from 'app/core/navigation/ScreenFocusProvider';
import { noteTouch } from 'app/core/tap';
import { wait } from 'app/core/wait';
import { onError } from 'app/onError';
import { phoneTells } from 'app/testing/phoneTells';
import { AsyncContent } from './AsyncContent';
import { Text } from './kit/Text';
import { Toast } from './kit/Toast';

const NETWORK_TEXT = '当前网络异常，请稍后重试';
const ask = jest.fn<Promise<string[]>, []>();

const Orders = () => (
  <AsyncContent {...useRequest(ask, [])}>
    {(orders) => orders.map((name) => <Text key={name}>{name}</Text>)}
  </AsyncContent>
);
const screenOf = (isCovered: boolean) => (
  <ScreenFocusProvider isCovered={isCovered}>
    <Orders />
  </ScreenFocusProvider>
);

beforeEach(() => {
  ask.mockReset();
  ask.mockRejectedValueOnce(new Error('No network')).mockResolvedValueOnce(['冰箱']);
});

test.each([
  ['a tap', async () => fireEvent.press(screen.getByText('重新加载'))],
  [
    'a return to the screen',
    async () => {
      screen.rerender(screenOf(true));
      screen.rerender(screenOf(false));
    },
  ],
  [
    'a network',
    async () => {
      for (const isConnected of [false, true]) await act(async () => phoneTells.network(isConnected));
    },
  ],
])('what failed to load comes with %s', async (_, help) => {
  render(screenOf(false));
  await screen.findByText(NETWORK_TEXT);
  await help();
  await screen.findByText('冰箱');
});

test('nothing there is said, and is no failure', async () => {
  ask.mockReset();
  ask.mockResolvedValue([]);
  render(screenOf(false));
  await screen.findByText('暂无数据');
});

test('nothing there stays said while the same is asked again, and goes with news', async () => {
  const request: RequestState<string[]> = { data: [], isLoading: true, refetch: async () => {} };
  const draw = (news: Partial<RequestState<string[]>>) => (
    <AsyncContent {...request} {...news}>
      {([name]) => <Text>{name}</Text>}
    </AsyncContent>
  );
  render(draw({}));
  expect(screen.queryByText('暂无数据')).toBeNull();
  screen.rerender(draw({ isLoading: false }));
  screen.rerender(draw({ isLoading: true }));
  expect(screen.getByText('暂无数据')).toBeOnTheScreen();
  screen.rerender(draw({ refetch: async () => {} }));
  expect(screen.queryByText('暂无数据')).toBeNull();
  screen.rerender(draw({ isLoading: false, data: ['冰箱'] }));
  expect(screen.getByText('冰箱')).toBeOnTheScreen();
});

test('no message lies over the failure that a screen shows itself', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const toast = jest.spyOn(Toast, 'info');
  noteTouch();
  const fail = async () => {
    onError(new Error('No network'), jest.fn());
    await act(() => wait(400));
  };
  render(screenOf(false));
  await screen.findByText(NETWORK_TEXT);
  await fail();
  expect(toast).not.toHaveBeenCalled();
  screen.unmount();
  await fail();
  expect(toast).toHaveBeenCalledTimes(1);
});
