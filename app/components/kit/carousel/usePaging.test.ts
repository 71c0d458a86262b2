import { act, renderHook } from '@testing-library/react-native';
import { usePaging } from './usePaging';

test('snaps to a page and continues to play if Android cancels a swipe without an event', () => {
  jest.useFakeTimers();
  const paging = { count: 3, length: 300, vertical: false, isLooping: true, interval: 2000, firstPage: 0 };
  const { result } = renderHook(() => usePaging(paging));
  const scrollTo = jest.fn();
  Object.assign(result.current.trackProps.ref, { current: { scrollTo } });
  act(() => result.current.trackProps.onScrollBeginDrag?.());
  act(() =>
    result.current.trackProps.onScroll({ nativeEvent: { contentOffset: { x: 340, y: 0 } } } as never),
  );
  act(() => jest.advanceTimersByTime(3200));
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 300, animated: true });
  act(() => jest.advanceTimersByTime(2000));
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 600, animated: true });
});
