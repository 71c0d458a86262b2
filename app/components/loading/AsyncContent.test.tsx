import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type RequestState, useRequest } from 'app/core/loading/useRequest';
import { ScreenFocusProvider } from 'app/core/navigation/ScreenFocusProvider';
import { recordTouch } from 'app/core/tap';
import { wait } from 'app/core/wait';
import { onError } from 'app/onError';
import { simulateDevice } from 'app/testing/simulateDevice';
import { Text } from '../kit/Text';
import { Toast } from '../overlay/Toast';
import { AsyncContent } from './AsyncContent';

const NETWORK_TEXT = '当前网络异常，请稍后重试';
const load = jest.fn<Promise<string[]>, []>();

const Orders = () => (
  <AsyncContent {...useRequest(load, [])}>
    {(orders) => orders.map((name) => <Text key={name}>{name}</Text>)}
  </AsyncContent>
);
const createScreen = (isCovered: boolean) => (
  <ScreenFocusProvider isCovered={isCovered}>
    <Orders />
  </ScreenFocusProvider>
);

beforeEach(() => {
  load.mockReset();
  load.mockRejectedValueOnce(new Error('No network')).mockResolvedValueOnce(['冰箱']);
});

test.each([
  ['a tap', async () => fireEvent.press(screen.getByText('重新加载'))],
  [
    'a return to the screen',
    async () => {
      screen.rerender(createScreen(true));
      screen.rerender(createScreen(false));
    },
  ],
  [
    'a network',
    async () => {
      for (const isConnected of [false, true]) await act(async () => simulateDevice.setOnline(isConnected));
    },
  ],
])('what failed to load comes with %s', async (_, help) => {
  render(createScreen(false));
  await screen.findByText(NETWORK_TEXT);
  await help();
  await screen.findByText('冰箱');
});

test('nothing there is said, and is no failure', async () => {
  load.mockReset();
  load.mockResolvedValue([]);
  render(createScreen(false));
  await screen.findByText('暂无数据');
});

test('nothing there stays said while the same is asked again, and goes with news', async () => {
  const request: RequestState<string[]> = { data: [], isLoading: true, refetch: async () => {} };
  const renderScreen = (news: Partial<RequestState<string[]>>) => (
    <AsyncContent {...request} {...news}>
      {([name]) => <Text>{name}</Text>}
    </AsyncContent>
  );
  render(renderScreen({}));
  expect(screen.queryByText('暂无数据')).toBeNull();
  screen.rerender(renderScreen({ isLoading: false }));
  screen.rerender(renderScreen({ isLoading: true }));
  expect(screen.getByText('暂无数据')).toBeOnTheScreen();
  screen.rerender(renderScreen({ refetch: async () => {} }));
  expect(screen.queryByText('暂无数据')).toBeNull();
  screen.rerender(renderScreen({ isLoading: false, data: ['冰箱'] }));
  expect(screen.getByText('冰箱')).toBeOnTheScreen();
});

test('no message lies over the failure that a screen shows itself', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const toast = jest.spyOn(Toast, 'info');
  recordTouch();
  const fail = async () => {
    onError(new Error('No network'), jest.fn());
    await act(() => wait(400));
  };
  render(createScreen(false));
  await screen.findByText(NETWORK_TEXT);
  await fail();
  expect(toast).not.toHaveBeenCalled();
  screen.unmount();
  await fail();
  expect(toast).toHaveBeenCalledTimes(1);
});
