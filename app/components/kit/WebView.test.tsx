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
const postFromPage = (data: string) => fireEvent(page(), 'message', { nativeEvent: { data } });
const reportTap = () =>
  postFromPage(JSON.stringify({ type: 'BRANTOKE_WEB_VIEW_DATA/onLinkClick', data: '/Cart' }));

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(openPageLink).mockClear();
});

test("opens links only right after a touch, even if the page's scripts report a tap", () => {
  render(<Page />);
  const tryLinks = () => {
    reportTap();
    expect(page().props.onShouldStartLoadWithRequest({ url: 'https://bank.example' })).toBe(false);
  };
  tryLinks();
  expect(openPageLink).not.toHaveBeenCalled();
  // Don't end the touch, because the page may report the tap before the app gets the end.
  fireEvent(page(), 'touchStart');
  tryLinks();
  expect(jest.mocked(openPageLink).mock.calls).toEqual([
    ['/Cart', navigation],
    ['https://bank.example', navigation],
  ]);
  act(() => jest.advanceTimersByTime(2000));
  tryLinks();
  expect(openPageLink).toHaveBeenCalledTimes(2);
});

test("opens links on a screen reader's tap, which has no touch event, but not on a tap that a script simulates", () => {
  render(<Page />);
  const [, script] = page().props.source.html.match(/<script>(.*?)<\/script>/s);
  const addEventListener = jest.fn();
  const view = { ReactNativeWebView: { postMessage: postFromPage }, addEventListener };
  const scriptElement = { remove: jest.fn() };
  new Function('window', 'document', script)(view, { currentScript: scriptElement });
  // The element contains the secret that proves a tap, so it must be gone before the page's own scripts run.
  expect(scriptElement.remove).toHaveBeenCalled();
  const [[, tap]] = addEventListener.mock.calls;

  tap({ isTrusted: false });
  reportTap();
  expect(openPageLink).not.toHaveBeenCalled();
  tap({ isTrusted: true });
  reportTap();
  expect(openPageLink).toHaveBeenCalledWith('/Cart', navigation);
});

test('unmounts the page once another screen has slid over it, and mounts it again when the user returns', () => {
  const { rerender } = render(<Page />);
  rerender(<Page isCovered />);
  expect(page()).toBeTruthy();
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.UNSAFE_queryByType(NativePage)).toBeNull();
  rerender(<Page />);
  expect(page()).toBeTruthy();
});
