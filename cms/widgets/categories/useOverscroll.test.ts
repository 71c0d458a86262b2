import { renderHook } from '@testing-library/react-native';
import { useOverscroll } from './useOverscroll';

const touch = (pageY: number) => ({ nativeEvent: { changedTouches: [{ pageY }] } }) as never;

test.each([
  ['a tap that stops the scrolling', 0, 100, 'no overscroll'],
  ['a small accidental move', -0.5, 40, 'no overscroll'],
  ['a swipe', -1, 120, 'an overscroll'],
  ['a slow drag', -0.2, 600, 'an overscroll'],
  ['a swipe in the other direction', 1, 120, 'no overscroll'],
])('%s at the end of the list (velocity %d, %d ms) counts as %s', (_, y, ms, expected) => {
  jest.useFakeTimers();
  const onOverscroll = jest.fn();
  const { result } = renderHook(() => useOverscroll(onOverscroll));
  const panel = result.current;
  panel.onLayout({ nativeEvent: { layout: { height: 500 } } } as never);
  panel.onContentSizeChange(300, 900);
  panel.onScroll({ nativeEvent: { contentOffset: { x: 0, y: 400 } } } as never);
  panel.onTouchStart(touch(300));
  jest.advanceTimersByTime(ms);
  panel.onScrollEndDrag({ nativeEvent: { velocity: { x: 0, y } } } as never);
  expect(onOverscroll.mock.calls.flat()).toEqual(expected === 'an overscroll' ? [1] : []);
});
