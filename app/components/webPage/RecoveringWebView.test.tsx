import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { handleBackKey } from 'app/components/overlay/layers';
import { recordTouch } from 'app/core/tap';
import { WebView } from 'react-native-webview';
import { RecoveringWebView } from './RecoveringWebView';

test("the back key ends a page's film that fills the screen, and then leads on", () => {
  render(<RecoveringWebView source={{ html: '<video>' }} />);
  const view = () => screen.UNSAFE_getByType(WebView);
  const app = {
    postMessage: (data: string) => fireEvent(view(), 'message', { nativeEvent: { data } }),
  };
  const openPage = () => {
    const page = { fullscreenElement: null as object | null, addEventListener: jest.fn() };
    new Function('document', 'window', view().props.injectedJavaScript)(page, { ReactNativeWebView: app });
    const [, tell] = page.addEventListener.mock.calls[0];
    return (video: object | null) => {
      page.fullscreenElement = video;
      tell();
    };
  };

  const turn = openPage();
  turn({});
  act(() => expect(handleBackKey()).toBe(true));
  // So the page has to give up the whole screen, and says so.
  expect(view().props.allowsFullscreenVideo).toBe(false);
  turn(null);
  expect(view().props.allowsFullscreenVideo).toBe(true);
  expect(handleBackKey()).toBe(false);

  // Nobody has touched the page since: it would keep the back key for good.
  turn({});
  expect(handleBackKey()).toBe(false);

  recordTouch();
  turn({});
  openPage();
  expect(handleBackKey()).toBe(false);
});
