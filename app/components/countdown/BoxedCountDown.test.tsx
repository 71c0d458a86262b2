import { act, render, screen } from '@testing-library/react-native';
import { BoxedCountDown } from './BoxedCountDown';

const NOW = new Date(2027, 0, 1, 12).getTime();
const getNumbers = () => screen.queryAllByText(/^\d\d$/).map(({ props }) => props.children);
const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

test('counts down, calls onCountOff once, and then shows the second text', () => {
  const onCountOff = jest.fn();
  const props = { text: ['距结束', '已结束'] as [string, string], onCountOff };
  render(<BoxedCountDown {...props} countFrom={NOW + 10_500} />);
  expect(getNumbers()).toEqual(['00', '00', '09']);
  wait(8);
  expect(getNumbers()).toEqual(['00', '00', '01']);
  wait(5);
  expect(getNumbers()).toEqual([]);
  screen.getByText('已结束');
  expect(onCountOff).toHaveBeenCalledTimes(1);
});

test('restarts with a new end time, without calling onCountOff for the previous one', () => {
  const onCountOff = jest.fn();
  const { rerender } = render(<BoxedCountDown text="" countFrom={NOW + 5000} onCountOff={onCountOff} />);
  wait(2);
  rerender(<BoxedCountDown text="" countFrom={NOW + 3_663_000} hasDays onCountOff={onCountOff} />);
  expect(getNumbers()).toEqual(['00', '01', '01', '00']);
  wait(5);
  expect(onCountOff).not.toHaveBeenCalled();
});

test('calls onCountOff immediately if the time has already passed', () => {
  const onCountOff = jest.fn();
  render(<BoxedCountDown text="" countFrom={NOW - 1} onCountOff={onCountOff} />);
  expect(onCountOff).toHaveBeenCalledTimes(1);
});
