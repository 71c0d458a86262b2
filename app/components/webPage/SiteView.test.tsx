import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { openAddress } from 'app/components/links/openAddress';
import { View } from 'react-native';
import { WebView } from 'react-native-webview';
import { SiteView } from './SiteView';

jest.mock('app/components/links/openAddress', () => ({ openAddress: jest.fn() }));

beforeEach(() => {
  render(<SiteView address="https://pay.example/start" renderFailure={() => <View />} />);
});
const page = () => screen.UNSAFE_getByType(WebView);

test.each([
  ['https://pay.example/step', true],
  ['alipays://platformapi/startApp?appId=20000125', false],
  ['tel:4006999999', false],
])('%s opens in the page: %s', (url, isOwn) => {
  expect(page().props.originWhitelist).toEqual(['*']);
  expect(page().props.onShouldStartLoadWithRequest({ url })).toBe(isOwn);
  expect(jest.mocked(openAddress).mock.calls).toEqual(isOwn ? [] : [[url]]);
});

test('a page whose process Android has ended is opened anew where it was', () => {
  jest.useFakeTimers();
  fireEvent(page(), 'navigationStateChange', { url: 'https://pay.example/step' });
  const ended = page();
  fireEvent(page(), 'renderProcessGone', { nativeEvent: { didCrash: false } });
  act(() => jest.advanceTimersByTime(2000));
  expect(page().props.source).toEqual({ uri: 'https://pay.example/step' });
  expect(page()).not.toBe(ended);
});

afterEach(() => jest.clearAllMocks());
