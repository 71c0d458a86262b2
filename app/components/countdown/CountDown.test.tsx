import { act, render, screen } from '@testing-library/react-native';
import { CoveredContext } from 'app/core/navigation/NavigationContext';
import { Text } from '../kit/Text';
import { CountDown, getFormatTime, type TimeLeft } from './CountDown';
import { OrderCountDown } from './OrderCountDown';

const advance = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
/** Moves the clock without running timers, as in the background. */
const sleep = (milliseconds: number) => jest.setSystemTime(Date.now() + milliseconds);

beforeEach(() => jest.useFakeTimers({ now: 1_750_000_000_000 }));

describe('CountDown', () => {
  const renderTimeLeft = ({ day, hour, minute, second }: TimeLeft) => (
    <Text>{[day, hour, minute, second].join(' ')}</Text>
  );

  test.each([
    [90_061_000, 0, '1 01 01 01'],
    [1, 0, '0 00 00 00'],
    [100 * 86_400_000, 0, '100 00 00 00'],
    [0, 5000, '0 00 00 05'],
  ])('%d ms before the end, with a clock that is %d ms fast, shows "%s"', (left, diffTime, text) => {
    render(
      <CountDown endTime={Date.now() + left} diffTime={diffTime}>
        {renderTimeLeft}
      </CountDown>,
    );
    expect(screen.getByText(text)).toBeTruthy();
  });

  test('calls onFinish once, and again for a new end time', () => {
    const onFinish = jest.fn();
    const countTo = (endTime: number) => (
      <CountDown endTime={endTime} onFinish={onFinish}>
        {renderTimeLeft}
      </CountDown>
    );
    const { rerender } = render(countTo(Date.now() + 2000));
    advance(1000);
    expect(screen.getByText('0 00 00 01')).toBeTruthy();
    sleep(60_000);
    advance(1000);
    expect(screen.getByText('0 00 00 00')).toBeTruthy();
    advance(60_000);
    expect(onFinish).toHaveBeenCalledTimes(1);
    rerender(countTo(Date.now() + 2000));
    advance(60_000);
    expect(onFinish).toHaveBeenCalledTimes(2);
  });

  test('getFormatTime adds separators only after numbers', () => {
    expect(getFormatTime(['1', '天', '02', '03'])).toEqual(['1', ':', '天', '02', ':', '03']);
    expect(getFormatTime()).toEqual([]);
  });
});

describe('OrderCountDown', () => {
  test('appears after one second, and calls onCancel once', () => {
    const onCancel = jest.fn();
    const { rerender } = render(
      <OrderCountDown distance={3} preText="请在" backText="内完成支付" onCancel={onCancel} />,
    );
    // Until then, an empty line reserves the height.
    expect(screen.getByText('\u00A0', { normalizer: String })).toBeTruthy();
    advance(1000);
    expect(screen.getByText('请在00时00分02秒内完成支付')).toBeTruthy();
    advance(2000);
    expect(screen.toJSON()).toBeNull();
    expect(onCancel).not.toHaveBeenCalled();
    advance(1000);
    expect(onCancel).toHaveBeenCalledTimes(1);
    rerender(<OrderCountDown distance={50} onCancel={onCancel} />);
    advance(60_000);
    expect(screen.toJSON()).toBeNull();
    expect(onCancel).toHaveBeenCalledTimes(1);
  });

  test('disappears if the remaining time changes to 0', () => {
    const { rerender } = render(<OrderCountDown distance={60} />);
    advance(1000);
    rerender(<OrderCountDown distance={0} />);
    expect(screen.toJSON()).toBeNull();
  });

  test('catches up with the clock after the app was in the background', () => {
    render(<OrderCountDown distance={2 * 86_400} />);
    advance(1000);
    expect(screen.getByText('01天23时59分59秒')).toBeTruthy();
    sleep(3_600_000);
    advance(1000);
    expect(screen.getByText('01天22时59分58秒')).toBeTruthy();
  });

  test("doesn't change while another screen covers it, and is up to date when the user returns", () => {
    const createScreen = (isCovered: boolean) => (
      <CoveredContext.Provider value={isCovered}>
        <OrderCountDown distance={60} />
      </CoveredContext.Provider>
    );
    const { rerender } = render(createScreen(false));
    advance(1000);
    rerender(createScreen(true));
    advance(10_000);
    expect(screen.getByText('00时00分59秒')).toBeTruthy();
    rerender(createScreen(false));
    expect(screen.getByText('00时00分49秒')).toBeTruthy();
  });
});
