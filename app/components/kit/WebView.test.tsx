import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { openPageLink } from 'app/components/links/openPageLink';
import { CoveredContext, NavigationContext } from 'app/core/navigation/NavigationContext';
import { createNavigation } from 'app/core/navigation/navigation';
import { WebView as NativePage } from 'react-native-webview';
import { WebView } from './WebView';

jest.mock('app/components/links/openPageLink', () => ({ openPageLink: jest.fn() }));
jest.mock('expo-crypto', () => ({ randomUUID: () => crypto.randomUUID() }));

const navigation = createNavigation(jest.fn());
const Page = ({ isCovered = false }) => (
  <NavigationContext.Provider value={navigation}>
    <CoveredContext.Provider value={isCovered}>
      <WebView Html="<a href='/Cart'>购物车</a>" />
    </CoveredContext.Provider>
  </NavigationContext.Provider>
);
const page = () => screen.UNSAFE_getByType(NativePage);
const say = (data: string) => fireEvent(page(), 'message', { nativeEvent: { data } });
const sayTapped = () => say(JSON.stringify({ type: 'BRANTOKE_WEB_VIEW_DATA/onLinkClick', data: '/Cart' }));

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(openPageLink).mockClear();
});

test('a page opens something only right after a touch, whatever its scripts claim', () => {
  render(<Page />);
  const ask = () => {
    sayTapped();
    expect(page().props.onShouldStartLoadWithRequest({ url: 'https://bank.example' })).toBe(false);
  };
  ask();
  expect(openPageLink).not.toHaveBeenCalled();
  // The touch's end may be told after the page's word about the tap.
  fireEvent(page(), 'touchStart');
  ask();
  expect(jest.mocked(openPageLink).mock.calls).toEqual([
    ['/Cart', navigation],
    ['https://bank.example', navigation],
  ]);
  act(() => jest.advanceTimersByTime(2000));
  ask();
  expect(openPageLink).toHaveBeenCalledTimes(2);
});

test("a screen reader's tap opens links too, though it comes without a touch, and a script's opens none", () => {
  render(<Page />);
  const [, script] = page().props.source.html.match(/<script>(.*?)<\/script>/s);
  const hear = jest.fn();
  const view = { ReactNativeWebView: { postMessage: say }, addEventListener: hear };
  const text = { remove: jest.fn() };
  new Function('window', 'document', script)(view, { currentScript: text });
  // Else the page's scripts could read there what proves a tap.
  expect(text.remove).toHaveBeenCalled();
  const [[, tap]] = hear.mock.calls;

  tap({ isTrusted: false });
  sayTapped();
  expect(openPageLink).not.toHaveBeenCalled();
  tap({ isTrusted: true });
  sayTapped();
  expect(openPageLink).toHaveBeenCalledWith('/Cart', navigation);
});

test('a page is seen until the next screen has slid over it, and again as soon as that leaves', () => {
  const { rerender } = render(<Page />);
  rerender(<Page isCovered />);
  expect(page()).toBeTruthy();
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.UNSAFE_queryByType(NativePage)).toBeNull();
  rerender(<Page />);
  expect(page()).toBeTruthy();
});
