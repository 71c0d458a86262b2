import { renderHook } from '@testing-library/react-native';
import { useOverscroll } from './useOverscroll';

const touch = (pageY: number) => ({ nativeEvent: { changedTouches: [{ pageY }] } }) as never;

test.each([
  ['a tap that stops the scrolling', 0, 100, []],
  ['a small accidental move', -0.5, 40, []],
  ['a swipe', -1, 120, [1]],
  ['a slow drag', -0.2, 600, [1]],
  ['a swipe in the other direction', 1, 120, []],
])('%s at the end of the list (velocity %d, %d ms) reports the overscrolls %j', (_, y, ms, steps) => {
  jest.useFakeTimers();
  const onPast = jest.fn();
  const { result } = renderHook(() => useOverscroll(onPast));
  const panel = result.current;
  panel.onLayout({ nativeEvent: { layout: { height: 500 } } } as never);
  panel.onContentSizeChange(300, 900);
  panel.onScroll({ nativeEvent: { contentOffset: { x: 0, y: 400 } } } as never);
  panel.onTouchStart(touch(300));
  jest.advanceTimersByTime(ms);
  panel.onScrollEndDrag({ nativeEvent: { velocity: { x: 0, y } } } as never);
  expect(onPast.mock.calls.flat()).toEqual(steps);
});
