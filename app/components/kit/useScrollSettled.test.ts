import { renderHook } from '@testing-library/react-native';
import { useScrollSettled } from './useScrollSettled';

test("isn't settled while the user holds the view, even if it doesn't move", () => {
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

test('ends the drag if Android has cancelled the touch without an event', () => {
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
