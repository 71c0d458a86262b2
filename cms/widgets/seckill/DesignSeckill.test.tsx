/*
 * Tests the flash sale strip inside a test app, with the sale service mocked and the widget host
 * replaced by a stub. `show` builds a record from the given hours and renders it through `Strip`.
 * Each test prepares the service's answers before it calls `show`, because the first request
 * starts on mount. Later steps refresh the home page, move the clock or remount the strip.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { SeckillItem } from 'app/domain/flashSale';
import { getCurrentSeckllingList } from 'app/services/seckilling';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';
import { WidgetHostContext } from 'cms/WidgetHostContext';
import { type ComponentProps, useState } from 'react';
import DesignSeckill from './DesignSeckill';

jest.mock('app/services/seckilling');
const fetchSale = jest.mocked(getCurrentSeckllingList);
const gotoPage = jest.fn();

/**
 * The promotion price encodes the ID, so a test can tell items apart by price: ID 1 costs 1001 and
 * is shown as ¥10.01.
 */
const createSaleItem = (id: number, more: Partial<SeckillItem> = {}): SeckillItem => ({
  item: { id, highPrice: 9900 },
  promotionPrice: 1000 + id,
  ...more,
});
/**
 * The sale ends in 90,090,000 ms, which is 1 day, 1 hour, 1 minute and 30 seconds. The spare 30
 * seconds keep the minutes at 01 while a test runs.
 */
const createSale = (items: SeckillItem[]) => ({
  items,
  isCurrent: true,
  time: 0,
  firstEndAt: Date.now() + 90_090_000,
});

/**
 * Assigned when `Strip` renders, so call it after `show`, and inside `act`.
 */
let setUnmounted: (isUnmounted: boolean) => void;

/** The widget under test. `setUnmounted` unmounts it, as a page does with widgets far from the visible area. */
function Strip({ record }: { record: ComponentProps<typeof DesignSeckill>['designContext'] }) {
  const [isUnmounted, setUnmountedState] = useState(false);
  setUnmounted = setUnmountedState;
  return isUnmounted ? null : <DesignSeckill designContext={record} />;
}

async function show(...hours: number[]) {
  // A new object for each call. The hook caches sales by record object, so no test sees the sale
  // of another, while a remount within one test finds its own.
  const record = {
    key: 'sale',
    component: 'seckill',
    content: { data: { times: hours.map((hour) => ({ hour })) } },
  };
  return openTestApp({
    show: (
      <WidgetHostContext.Provider value={{ gotoPage, scrollToKey: jest.fn() }}>
        <Strip record={record} />
      </WidgetHostContext.Provider>
    ),
  });
}

// Clears the recorded calls but keeps implementations, so a test that needs certain answers must
// set them itself.
beforeEach(() => jest.clearAllMocks());

test('shows eight items, the countdown and a link to all items', async () => {
  fetchSale.mockResolvedValue(createSale(Array.from({ length: 9 }, (_, index) => createSaleItem(index + 1))));
  await show(10, 14);
  await screen.findByText('限时秒杀');
  expect(fetchSale).toHaveBeenCalledWith('10,14');
  // Nine items were sent, priced ¥10.01 to ¥10.09, so the pattern would match nine texts if the
  // list weren't cut.
  expect(screen.getAllByText(/^¥10\.0/)).toHaveLength(8);
  screen.getByText('距结束');
  // The day of the countdown has no leading zero, whereas the hour and the minute both read 01.
  screen.getByText('1');
  expect(screen.getAllByText('01').length).toBeGreaterThan(1);
  fireEvent.press(screen.getByText('查看更多'));
  // The encoded form of times[0]=10&times[1]=14.
  const query = 'times%5B0%5D=10&times%5B1%5D=14';
  expect(gotoPage).toHaveBeenCalledWith({ page: '/pages/promotion/seckill', query });
});

test('shows a teaser price such as "1?99" before the sale, if there is one', async () => {
  // The status is a string here and a number in the next item. The card converts both before it
  // compares them.
  const withTeaser = { promotionStatus: '1', seckillInfo: { warmPrice: '1?99' } };
  const withoutTeaser = { promotionStatus: 1, seckillInfo: { warmPrice: '' } };
  fetchSale.mockResolvedValue(createSale([createSaleItem(1, withTeaser), createSaleItem(2, withoutTeaser)]));
  await show(10);
  await screen.findByText('1?99');
  screen.getByText('¥10.02');
  expect(screen.queryByText('查看更多')).toBeNull();
});

test('reloads when the home page is refreshed, and keeps the current sale if that fails', async () => {
  // The hook logs failed loads with `console.warn`, so it is silenced here and restored at the
  // end.
  const consoleWarn = jest.spyOn(console, 'warn').mockImplementation();
  fetchSale.mockResolvedValueOnce(createSale([createSaleItem(1)])).mockRejectedValueOnce(new Error('down'));
  const { store } = await show(10);
  await screen.findByText('¥10.01');
  await act(async () => void store.dispatch({ type: 'home/refresh' }));
  expect(fetchSale).toHaveBeenCalledTimes(2);
  screen.getByText('¥10.01');
  consoleWarn.mockRestore();
});

test("a failed earlier request doesn't hide the strip while the next one is loading", async () => {
  const consoleWarn = jest.spyOn(console, 'warn').mockImplementation();
  // Filled in by the promise below, so that the test decides when the first request fails.
  let fail = (_: Error) => {};
  const earlierRequest = new Promise<never>((_, reject) => {
    fail = reject;
  });
  // The second request never settles, which keeps the strip in its loading state until the end of
  // the test.
  fetchSale.mockReturnValueOnce(earlierRequest).mockReturnValueOnce(new Promise(() => {}));
  const { store } = await show(10);
  await act(async () => void store.dispatch({ type: 'home/refresh' }));
  expect(fetchSale).toHaveBeenCalledTimes(2);
  await act(async () => fail(new Error('down')));
  // The one child is the empty placeholder. If the outdated failure had counted, the widget would
  // render null and have no children.
  expect(screen.UNSAFE_getByType(DesignSeckill).children).toHaveLength(1);
  consoleWarn.mockRestore();
});

test('replaces a sale that ended while the phone was asleep', async () => {
  fetchSale
    .mockResolvedValueOnce(createSale([createSaleItem(1)]))
    .mockResolvedValue(createSale([createSaleItem(2)]));
  const { advanceTime } = await show(10);
  await screen.findByText('¥10.01');
  // 26 hours is past the end of the sale, which is a little over 25 hours away. Returning to the
  // foreground then makes the app notice.
  advanceTime(26 * 3_600_000);
  simulateDevice.setAppState('active');
  await screen.findByText('¥10.02');
});

test('sends no request if the operators have set no hours', async () => {
  // No hours are joined to an empty string, for which the hook skips its request.
  await show();
  expect(fetchSale).not.toHaveBeenCalled();
});

test('shows the previous sale without a request when it is mounted again', async () => {
  fetchSale.mockResolvedValue(createSale([createSaleItem(1)]));
  await show(10);
  await screen.findByText('¥10.01');
  act(() => setUnmounted(true));
  act(() => setUnmounted(false));
  screen.getByText('¥10.01');
  // Still the request of the first mount: the record and the refresh count are unchanged, so the
  // cached sale is used.
  expect(fetchSale).toHaveBeenCalledTimes(1);
});

test('retries after a few seconds if the first request has failed', async () => {
  const consoleWarn = jest.spyOn(console, 'warn').mockImplementation();
  fetchSale.mockRejectedValueOnce(new Error('down')).mockResolvedValue(createSale([createSaleItem(1)]));
  const { advanceTime } = await show(10);
  // After the failure the hook returns a sale without items, which hides the strip including its
  // title.
  expect(screen.queryByText('限时秒杀')).toBeNull();
  advanceTime(5000);
  simulateDevice.setAppState('active');
  await screen.findByText('¥10.01');
  consoleWarn.mockRestore();
});
