import { act, render, screen } from '@testing-library/react-native';
import { BoxedCountDown } from './BoxedCountDown';

const NOW = new Date(2027, 0, 1, 12).getTime();
const fields = () => screen.queryAllByText(/^\d\d$/).map(({ props }) => props.children);
const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

test('counts down, tells once and says that it is over', () => {
  const onCountOff = jest.fn();
  const props = { text: ['距结束', '已结束'] as [string, string], onCountOff };
  render(<BoxedCountDown {...props} countFrom={NOW + 10_500} />);
  expect(fields()).toEqual(['00', '00', '09']);
  wait(8);
  expect(fields()).toEqual(['00', '00', '01']);
  wait(5);
  expect(fields()).toEqual([]);
  screen.getByText('已结束');
  expect(onCountOff).toHaveBeenCalledTimes(1);
});

test('another end starts anew without telling of the old one', () => {
  const onCountOff = jest.fn();
  const { rerender } = render(<BoxedCountDown text="" countFrom={NOW + 5000} onCountOff={onCountOff} />);
  wait(2);
  rerender(<BoxedCountDown text="" countFrom={NOW + 3_663_000} hasDays onCountOff={onCountOff} />);
  expect(fields()).toEqual(['00', '01', '01', '00']);
  wait(5);
  expect(onCountOff).not.toHaveBeenCalled();
});

test('a time that has passed is over at once', () => {
  const onCountOff = jest.fn();
  render(<BoxedCountDown text="" countFrom={NOW - 1} onCountOff={onCountOff} />);
  expect(onCountOff).toHaveBeenCalledTimes(1);
});
