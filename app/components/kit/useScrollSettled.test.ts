import { renderHook } from '@testing-library/react-native';
import { useScrollSettled } from './useScrollSettled';

test('what a finger holds has not come to rest, however still it stands', () => {
  jest.useFakeTimers();
  const onRest = jest.fn();
  const { result } = renderHook(() => useScrollSettled(100, onRest));
  const { moved, holdProps } = result.current;
  holdProps.onScrollBeginDrag();
  moved();
  jest.advanceTimersByTime(1000);
  expect(onRest).not.toHaveBeenCalled();
  holdProps.onScrollEndDrag();
  jest.advanceTimersByTime(99);
  moved();
  jest.advanceTimersByTime(99);
  expect(onRest).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(onRest).toHaveBeenCalledTimes(1);
});

test('a finger that the system has taken away holds nothing', () => {
  jest.useFakeTimers();
  const onRest = jest.fn();
  const onHeld = jest.fn();
  const { result } = renderHook(() => useScrollSettled(100, onRest, onHeld));
  result.current.holdProps.onScrollBeginDrag();
  result.current.moved();
  jest.advanceTimersByTime(3100);
  expect(onHeld).toHaveBeenLastCalledWith(false);
  expect(onRest).toHaveBeenCalledTimes(1);
});
