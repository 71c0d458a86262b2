import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'app/components/kit/Text';
import { Animated, ScrollView } from 'react-native';
import { SwipePages } from './SwipePages';

const WIDTH = 360;

test('dragging back during a page transition returns to the first page', () => {
  const onPage = jest.fn();
  const pages = (page: number) => (
    <SwipePages page={page} onPageChange={onPage} position={new Animated.Value(0)}>
      <Text>评论</Text>
      <Text>详情</Text>
    </SwipePages>
  );
  render(pages(0));
  const strip = () => screen.UNSAFE_getByType(ScrollView);
  const scrollTo = (page: number) =>
    fireEvent.scroll(strip(), { nativeEvent: { contentOffset: { x: page * WIDTH } } });
  fireEvent(strip(), 'layout', { nativeEvent: { layout: { width: WIDTH } } });
  screen.rerender(pages(1));
  scrollTo(0.4);
  fireEvent(strip(), 'scrollBeginDrag');
  scrollTo(0);
  expect(onPage).toHaveBeenCalledWith(0);
});
