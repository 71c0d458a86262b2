import { renderHook } from '@testing-library/react-native';
import { useScrollSettled } from './useScrollSettled';

test('what a finger holds has not come to rest, however still it stands', () => {
  jest.useFakeTimers();
  const onSettled = jest.fn();
  const { result } = renderHook(() => useScrollSettled(100, onSettled));
  const { reportScroll, dragHandlers } = result.current;
  dragHandlers.onScrollBeginDrag();
  reportScroll();
  jest.advanceTimersByTime(1000);
  expect(onSettled).not.toHaveBeenCalled();
  dragHandlers.onScrollEndDrag();
  jest.advanceTimersByTime(99);
  reportScroll();
  jest.advanceTimersByTime(99);
  expect(onSettled).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(onSettled).toHaveBeenCalledTimes(1);
});

test('a finger that the system has taken away holds nothing', () => {
  jest.useFakeTimers();
  const onSettled = jest.fn();
  const onDraggingChange = jest.fn();
  const { result } = renderHook(() => useScrollSettled(100, onSettled, onDraggingChange));
  result.current.dragHandlers.onScrollBeginDrag();
  result.current.reportScroll();
  jest.advanceTimersByTime(3100);
  expect(onDraggingChange).toHaveBeenLastCalledWith(false);
  expect(onSettled).toHaveBeenCalledTimes(1);
});
