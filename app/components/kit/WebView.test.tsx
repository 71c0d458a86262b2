import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { openPageLink } from 'app/components/links/openPageLink';
import { NavigationContext } from 'app/core/navigation/NavigationContext';
import { createNavigation } from 'app/core/navigation/navigation';
import { WebView as NativePage } from 'react-native-webview';
import { WebView } from './WebView';

jest.mock('app/components/links/openPageLink', () => ({ openPageLink: jest.fn() }));

test('a page opens something only right after a touch, whatever its scripts claim', () => {
  jest.useFakeTimers();
  const navigation = createNavigation(jest.fn());
  render(
    <NavigationContext.Provider value={navigation}>
      <WebView Html="<a href='/Cart'>购物车</a>" />
    </NavigationContext.Provider>,
  );
  const page = screen.UNSAFE_getByType(NativePage);
  const data = JSON.stringify({ type: 'BRANTOKE_WEB_VIEW_DATA/onLinkClick', data: '/Cart' });
  const ask = () => {
    fireEvent(page, 'message', { nativeEvent: { data } });
    expect(page.props.onShouldStartLoadWithRequest({ url: 'https://bank.example' })).toBe(false);
  };
  ask();
  expect(openPageLink).not.toHaveBeenCalled();
  // The touch's end may be told after the page's word about the tap.
  fireEvent(page, 'touchStart');
  ask();
  expect(jest.mocked(openPageLink).mock.calls).toEqual([
    ['/Cart', navigation],
    ['https://bank.example', navigation],
  ]);
  act(() => jest.advanceTimersByTime(2000));
  ask();
  expect(openPageLink).toHaveBeenCalledTimes(2);
});
