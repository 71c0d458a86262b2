import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'app/components/kit/Text';
import { openUrl } from 'app/components/links/openUrl';
import { CoveredContext } from 'app/core/navigation/NavigationContext';
import { WebView } from 'react-native-webview';
import { WebsiteView } from './WebsiteView';

jest.mock('app/components/links/openUrl', () => ({ openUrl: jest.fn() }));

const Site = ({ isCovered = false }) => (
  <CoveredContext.Provider value={isCovered}>
    <WebsiteView
      url="https://pay.example/start"
      renderError={(retry) => <Text onPress={retry}>重新载入</Text>}
    />
  </CoveredContext.Provider>
);
const injectJavaScript = jest.fn();
beforeEach(() => {
  render(<Site />, { createNodeMock: () => ({ injectJavaScript }) });
});
const page = () => screen.UNSAFE_getByType(WebView);

test.each([
  ['https://pay.example/step', 'the web view'],
  ['alipays://platformapi/startApp?appId=20000125', 'another app'],
  ['tel:4006999999', 'another app'],
])('%s opens in %s', (url, target) => {
  const isOwn = target === 'the web view';
  expect(page().props.originWhitelist).toEqual(['*']);
  expect(page().props.onShouldStartLoadWithRequest({ url })).toBe(isOwn);
  expect(jest.mocked(openUrl).mock.calls).toEqual(isOwn ? [] : [[url]]);
});

test("reopens the last URL if Android has ended the page's process", () => {
  jest.useFakeTimers();
  fireEvent(page(), 'navigationStateChange', { url: 'https://pay.example/step' });
  const ended = page();
  fireEvent(page(), 'renderProcessGone', { nativeEvent: { didCrash: false } });
  act(() => jest.advanceTimersByTime(2000));
  expect(page().props.source).toEqual({ uri: 'https://pay.example/step' });
  expect(page()).not.toBe(ended);
});

const fail = () => fireEvent(page(), 'error', { nativeEvent: {}, preventDefault: jest.fn() });

test('retrying after an error opens the last URL, and after a form the page that contained it', () => {
  fail();
  fireEvent.press(screen.getByText('重新载入'));
  expect(page().props.source).toEqual({ uri: 'https://pay.example/start' });

  // Android calls this for every page, but not for the response to a form.
  const { onShouldStartLoadWithRequest } = page().props;
  onShouldStartLoadWithRequest({ url: 'https://pay.example/step' });
  onShouldStartLoadWithRequest({ url: 'alipays://platformapi/startApp' });
  const failed = page();
  fail();
  fireEvent.press(screen.getByText('重新载入'));
  expect(page().props.source).toEqual({ uri: 'https://pay.example/step' });
  expect(page()).not.toBe(failed);
  expect(screen.queryByText('重新载入')).toBeNull();
});

test('a server error shows a retry button, unless the server sends its own error page', () => {
  const loads = (protocol: string) => {
    const say = (data: string) => fireEvent(page(), 'message', { nativeEvent: { data } });
    const watched = { addEventListener: jest.fn() };
    const run = new Function('location', 'document', 'window', page().props.injectedJavaScript);
    run({ protocol }, watched, { ReactNativeWebView: { postMessage: say } });
  };
  fireEvent(page(), 'httpError', { nativeEvent: { statusCode: 404 } });
  expect(screen.queryByText('重新载入')).toBeNull();
  fireEvent(page(), 'httpError', { nativeEvent: { statusCode: 502 } });
  loads('chrome-error:');
  expect(screen.getByText('重新载入')).toBeTruthy();
  loads('https:');
  expect(screen.queryByText('重新载入')).toBeNull();
});

test("pauses a page's videos when another screen covers it", () => {
  screen.rerender(<Site isCovered />);
  const video = { pause: jest.fn() };
  new Function('document', injectJavaScript.mock.calls[0][0])({ querySelectorAll: () => [video] });
  expect(video.pause).toHaveBeenCalled();
});

afterEach(() => jest.clearAllMocks());
