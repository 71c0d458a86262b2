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
    'the return of the network',
    async () => {
      for (const isConnected of [false, true]) await act(async () => simulateDevice.setOnline(isConnected));
    },
  ],
])('after an error, loads again on %s', async (_, trigger) => {
  render(createScreen(false));
  await screen.findByText(NETWORK_TEXT);
  await trigger();
  await screen.findByText('冰箱');
});

test('shows that there is no data instead of an error', async () => {
  load.mockReset();
  load.mockResolvedValue([]);
  render(createScreen(false));
  await screen.findByText('暂无数据');
});

test('keeps the empty state during a refetch, but not while loading other data', async () => {
  const request: RequestState<string[]> = { data: [], isLoading: true, refetch: async () => {} };
  const renderScreen = (changes: Partial<RequestState<string[]>>) => (
    <AsyncContent {...request} {...changes}>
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

test('shows no toast while the screen shows an error itself', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const toast = jest.spyOn(Toast, 'info');
  recordTouch();
  const reportError = async () => {
    onError(new Error('No network'), jest.fn());
    await act(() => wait(400));
  };
  render(createScreen(false));
  await screen.findByText(NETWORK_TEXT);
  await reportError();
  expect(toast).not.toHaveBeenCalled();
  screen.unmount();
  await reportError();
  expect(toast).toHaveBeenCalledTimes(1);
});
