import { FlashList } from '@shopify/flash-list';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'app/components/kit/Text';
import { RequestError } from 'app/core/http/httpClient';
import { createRef } from 'react';
import { Provider } from 'react-redux';
import { createStore, type Store } from 'redux';
import { ListView } from './ListView';
import { ModelListView } from './ModelListView';
import { TabListView } from './TabListView';
import type { ListViewRef } from './usePager';

const renderRow = (row: string) => <Text>{row}</Text>;

/** A server that doesn't respond until the test calls `respond`. */
function slowServer() {
  const waiting = new Map<string, (rows: string[]) => void>();
  return {
    fetch: (name: string) => () => new Promise<string[]>((resolve) => waiting.set(name, resolve)),
    respond: (name: string, ...rows: string[]) => act(async () => waiting.get(name)?.(rows)),
  };
}

const errorResponse = new RequestError('503', 'GET /api/items', {
  status: 503,
  text: '',
  body: { message: '活动太火爆了' },
});

test.each([
  ['a network error', () => Promise.reject(new Error('No network')), '当前网络异常，请稍后重试'],
  ['an error response', () => Promise.reject(errorResponse), '活动太火爆了'],
  ['an empty response', () => Promise.resolve(), '当前网络异常，请稍后重试'],
])('after %s, the retry button loads the page', async (_, fail, text) => {
  const onFetch = jest
    .fn<Promise<string[] | undefined>, []>()
    .mockImplementationOnce(async () => void (await fail()))
    .mockResolvedValueOnce(['滚筒洗衣机']);
  render(<ListView onFetch={onFetch} renderRow={renderRow} />);
  await screen.findByText(text);
  fireEvent.press(screen.getByText('重新加载'));
  await screen.findByText('滚筒洗衣机');
  expect(screen.queryByText(text)).toBeNull();
});

test("never shows the previous tab's rows and total in the new tab", async () => {
  const server = slowServer();
  const tabList = ['待付款', '待收货'].map((text) => ({ text, fetchData: server.fetch(text) }));
  render(<TabListView tabList={tabList} renderRow={renderRow} showsTotal />);
  fireEvent.press(screen.getByText('待收货'));
  await server.respond('待收货', '已发出的冰箱');
  await server.respond('待付款', '未付款的空调', '未付款的烤箱');
  expect(screen.getByText('待付款')).toBeOnTheScreen();
  expect(screen.getByText('待收货 (1)')).toBeOnTheScreen();
  expect(screen.getByText('已发出的冰箱')).toBeOnTheScreen();
  expect(screen.queryByText('未付款的空调')).toBeNull();
});

test('loads the next page when the user gets close to the end, unless the list is hidden', async () => {
  const onFetch = jest.fn(async ({ pageNo }: { pageNo: number }) => ({ data: [`第${pageNo}页`], total: 20 }));
  render(<ListView onFetch={onFetch} renderRow={renderRow} pullable={false} />);
  const row = await screen.findByText('第1页');
  const scrollTo = (y: number, visible: number) =>
    act(async () =>
      fireEvent.scroll(row, {
        nativeEvent: {
          contentOffset: { x: 0, y },
          contentSize: { width: 360, height: visible && 3000 },
          layoutMeasurement: { width: 360, height: visible },
        },
      }),
    );
  await scrollTo(0, 0);
  await scrollTo(1000, 600);
  expect(onFetch).toHaveBeenCalledTimes(1);
  await scrollTo(2200, 600);
  expect(onFetch).toHaveBeenCalledTimes(2);
  await screen.findByText('第2页');
});

test('loads more pages until the rows fill the list', async () => {
  const onFetch = async ({ pageNo }: { pageNo: number }) => ({ data: [`第${pageNo}页`], total: 30 });
  render(<ListView onFetch={onFetch} renderRow={renderRow} pullable={false} />);
  const layout = { x: 0, y: 0, width: 360, height: 600 };
  fireEvent(screen.UNSAFE_getByType(FlashList), 'layout', { nativeEvent: { layout } });
  await screen.findByText('第3页');
  await screen.findByText('没有更多啦');
});

test('a superseded page changes nothing in the model, and the reload still succeeds', async () => {
  type List = { data?: readonly string[]; total?: number };
  const store = createStore(
    (state: { seller: { orders: List } } | undefined, action: List & { type: string }) =>
      action.type === 'orders' ? { seller: { orders: action } } : (state ?? { seller: { orders: {} } }),
  );
  const responses: ((rows: string[]) => void)[] = [];
  const list = createRef<ListViewRef>();
  render(
    <Provider store={store as unknown as Store}>
      <ModelListView<string>
        ref={list}
        modelPath="seller.orders"
        renderRow={renderRow}
        onFetch={async (_, tideData) => {
          const rows = await new Promise<string[]>((resolve) => responses.push(resolve));
          const { data, total } = tideData(rows, store.getState().seller.orders);
          store.dispatch({ type: 'orders', data, total });
        }}
      />
    </Provider>,
  );
  let reload: Promise<boolean> | undefined;
  act(() => {
    reload = list.current?.refresh();
  });
  await act(async () => responses[1](['新的订单']));
  await act(async () => responses[0](['旧的订单']));
  expect(await reload).toBe(true);
  expect(store.getState().seller.orders.data).toEqual(['新的订单']);
  expect(screen.getByText('新的订单')).toBeOnTheScreen();
});
