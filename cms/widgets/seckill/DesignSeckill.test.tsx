import { act, fireEvent, screen } from '@testing-library/react-native';
import type { SeckillItem } from 'app/domain/flashSale';
import { getCurrentSeckllingList } from 'app/services/seckilling';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';
import { WidgetHostContext } from 'cms/WidgetHostContext';
import { type ComponentProps, useState } from 'react';
import DesignSeckill from './DesignSeckill';

jest.mock('app/services/seckilling');
const ask = jest.mocked(getCurrentSeckllingList);
const gotoPage = jest.fn();

const sold = (id: number, more: Partial<SeckillItem> = {}): SeckillItem => ({
  item: { id, highPrice: 9900 },
  promotionPrice: 1000 + id,
  ...more,
});
const sale = (items: SeckillItem[]) => ({
  items,
  isCurrent: true,
  time: 0,
  firstEndAt: Date.now() + 90_090_000,
});

let rest: (isResting: boolean) => void;

/** Far from the window a widget isn't drawn. */
function Strip({ record }: { record: ComponentProps<typeof DesignSeckill>['designContext'] }) {
  const [isResting, setResting] = useState(false);
  rest = setResting;
  return isResting ? null : <DesignSeckill designContext={record} />;
}

async function show(...hours: number[]) {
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

beforeEach(() => jest.clearAllMocks());

test('shows eight items, their time and the way to all', async () => {
  ask.mockResolvedValue(sale(Array.from({ length: 9 }, (_, index) => sold(index + 1))));
  await show(10, 14);
  await screen.findByText('限时秒杀');
  expect(ask).toHaveBeenCalledWith('10,14');
  expect(screen.getAllByText(/^¥10\.0/)).toHaveLength(8);
  screen.getByText('距结束');
  screen.getByText('1');
  expect(screen.getAllByText('01').length).toBeGreaterThan(1);
  fireEvent.press(screen.getByText('查看更多'));
  const query = 'times%5B0%5D=10&times%5B1%5D=14';
  expect(gotoPage).toHaveBeenCalledWith({ page: '/pages/promotion/seckill', query });
});

test('before the sale a price may be a riddle', async () => {
  const riddle = { promotionStatus: '1', seckillInfo: { warmPrice: '1?99' } };
  const none = { promotionStatus: 1, seckillInfo: { warmPrice: '' } };
  ask.mockResolvedValue(sale([sold(1, riddle), sold(2, none)]));
  await show(10);
  await screen.findByText('1?99');
  screen.getByText('¥10.02');
  expect(screen.queryByText('查看更多')).toBeNull();
});

test('is asked for again with the home page, and keeps what it has when nothing comes', async () => {
  const said = jest.spyOn(console, 'warn').mockImplementation();
  ask.mockResolvedValueOnce(sale([sold(1)])).mockRejectedValueOnce(new Error('down'));
  const { store } = await show(10);
  await screen.findByText('¥10.01');
  await act(async () => void store.dispatch({ type: 'home/refresh' }));
  expect(ask).toHaveBeenCalledTimes(2);
  screen.getByText('¥10.01');
  said.mockRestore();
});

test('an older question that fails leaves the strip its room while the next one is on its way', async () => {
  const said = jest.spyOn(console, 'warn').mockImplementation();
  let fail = (_: Error) => {};
  const older = new Promise<never>((_, reject) => {
    fail = reject;
  });
  ask.mockReturnValueOnce(older).mockReturnValueOnce(new Promise(() => {}));
  const { store } = await show(10);
  await act(async () => void store.dispatch({ type: 'home/refresh' }));
  expect(ask).toHaveBeenCalledTimes(2);
  await act(async () => fail(new Error('down')));
  expect(screen.UNSAFE_getByType(DesignSeckill).children).toHaveLength(1);
  said.mockRestore();
});

test('a sale that ended while the phone slept gives way to the next one', async () => {
  ask.mockResolvedValueOnce(sale([sold(1)])).mockResolvedValue(sale([sold(2)]));
  const { advanceTime } = await show(10);
  await screen.findByText('¥10.01');
  advanceTime(26 * 3_600_000);
  simulateDevice.setAppState('active');
  await screen.findByText('¥10.02');
});

test('without hours nothing is asked', async () => {
  await show();
  expect(ask).not.toHaveBeenCalled();
});

test('a strip that comes back into view is there at once and asks nothing', async () => {
  ask.mockResolvedValue(sale([sold(1)]));
  await show(10);
  await screen.findByText('¥10.01');
  act(() => rest(true));
  act(() => rest(false));
  screen.getByText('¥10.01');
  expect(ask).toHaveBeenCalledTimes(1);
});

test('a strip that failed to load is requested again after a few seconds', async () => {
  const said = jest.spyOn(console, 'warn').mockImplementation();
  ask.mockRejectedValueOnce(new Error('down')).mockResolvedValue(sale([sold(1)]));
  const { advanceTime } = await show(10);
  expect(screen.queryByText('限时秒杀')).toBeNull();
  advanceTime(5000);
  simulateDevice.setAppState('active');
  await screen.findByText('¥10.01');
  said.mockRestore();
});
