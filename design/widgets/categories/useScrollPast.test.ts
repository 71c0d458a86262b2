import { renderHook } from '@testing-library/react-native';
import { useScrollPast } from './useScrollPast';

const touch = (pageY: number) => ({ nativeEvent: { changedTouches: [{ pageY }] } }) as never;

test.each([
  [0, []],
  [-0.05, []],
  [-1, [1]],
])('a drag at the end of a phone that ends with a speed of %d leads to %j', (y, steps) => {
  const onPast = jest.fn();
  const { result } = renderHook(() => useScrollPast(onPast));
  const panel = result.current;
  panel.onLayout({ nativeEvent: { layout: { height: 500 } } } as never);
  panel.onContentSizeChange(300, 900);
  panel.onScroll({ nativeEvent: { contentOffset: { x: 0, y: 400 } } } as never);
  panel.onTouchStart(touch(300));
  panel.onScrollEndDrag({ nativeEvent: { velocity: { x: 0, y } } } as never);
  expect(onPast.mock.calls.flat()).toEqual(steps);
});
