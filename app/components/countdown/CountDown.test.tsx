import { act, render, screen } from '@testing-library/react-native';
import { CoveredContext } from 'app/core/navigation/NavigationContext';
import { Text } from '../kit/Text';
import { CountDown, getFormatTime, type TimeLeft } from './CountDown';
import { OrderCountDown } from './OrderCountDown';

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
/** The clock goes on while timers stand still, as in the background. */
const sleep = (milliseconds: number) => jest.setSystemTime(Date.now() + milliseconds);

beforeEach(() => jest.useFakeTimers({ now: 1_750_000_000_000 }));

describe('CountDown', () => {
  const shown = ({ day, hour, minute, second }: TimeLeft) => (
    <Text>{[day, hour, minute, second].join(' ')}</Text>
  );

  test.each([
    [90_061_000, 0, '1 01 01 01'],
    [1, 0, '0 00 00 00'],
    [100 * 86_400_000, 0, '100 00 00 00'],
    [0, 5000, '0 00 00 05'],
  ])('%d ms before the end, with a clock %d ms ahead', (left, diffTime, text) => {
    render(
      <CountDown endTime={Date.now() + left} diffTime={diffTime}>
        {shown}
      </CountDown>,
    );
    expect(screen.getByText(text)).toBeTruthy();
  });

  test('finishes once, and again for a new end', () => {
    const onFinish = jest.fn();
    const countTo = (endTime: number) => (
      <CountDown endTime={endTime} onFinish={onFinish}>
        {shown}
      </CountDown>
    );
    const { rerender } = render(countTo(Date.now() + 2000));
    pass(1000);
    expect(screen.getByText('0 00 00 01')).toBeTruthy();
    sleep(60_000);
    pass(1000);
    expect(screen.getByText('0 00 00 00')).toBeTruthy();
    pass(60_000);
    expect(onFinish).toHaveBeenCalledTimes(1);
    rerender(countTo(Date.now() + 2000));
    pass(60_000);
    expect(onFinish).toHaveBeenCalledTimes(2);
  });

  test('getFormatTime puts separators between numbers only', () => {
    expect(getFormatTime(['1', '天', '02', '03'])).toEqual(['1', ':', '天', '02', ':', '03']);
    expect(getFormatTime()).toEqual([]);
  });
});

describe('OrderCountDown', () => {
  test('draws from the first second on and tells the end once', () => {
    const onCancel = jest.fn();
    const { rerender } = render(
      <OrderCountDown distance={3} preText="请在" backText="内完成支付" onCancel={onCancel} />,
    );
    // Its line has its room already.
    expect(screen.getByText('\u00A0', { normalizer: String })).toBeTruthy();
    pass(1000);
    expect(screen.getByText('请在00时00分02秒内完成支付')).toBeTruthy();
    pass(2000);
    expect(screen.toJSON()).toBeNull();
    expect(onCancel).not.toHaveBeenCalled();
    pass(1000);
    expect(onCancel).toHaveBeenCalledTimes(1);
    rerender(<OrderCountDown distance={50} onCancel={onCancel} />);
    pass(60_000);
    expect(screen.toJSON()).toBeNull();
    expect(onCancel).toHaveBeenCalledTimes(1);
  });

  test('disappears when there is nothing left to wait for', () => {
    const { rerender } = render(<OrderCountDown distance={60} />);
    pass(1000);
    rerender(<OrderCountDown distance={0} />);
    expect(screen.toJSON()).toBeNull();
  });

  test('goes by the clock after the app was in the background', () => {
    render(<OrderCountDown distance={2 * 86_400} />);
    pass(1000);
    expect(screen.getByText('01天23时59分59秒')).toBeTruthy();
    sleep(3_600_000);
    pass(1000);
    expect(screen.getByText('01天22时59分58秒')).toBeTruthy();
  });

  test('draws nothing under another screen, and is right at once when it is seen again', () => {
    const under = (isCovered: boolean) => (
      <CoveredContext.Provider value={isCovered}>
        <OrderCountDown distance={60} />
      </CoveredContext.Provider>
    );
    const { rerender } = render(under(false));
    pass(1000);
    rerender(under(true));
    pass(10_000);
    expect(screen.getByText('00时00分59秒')).toBeTruthy();
    rerender(under(false));
    expect(screen.getByText('00时00分49秒')).toBeTruthy();
  });
});
