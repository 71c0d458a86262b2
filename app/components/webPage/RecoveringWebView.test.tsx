import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { handleBackKey } from 'app/components/overlay/layers';
import { recordTouch } from 'app/core/tap';
import { WebView } from 'react-native-webview';
import { RecoveringWebView } from './RecoveringWebView';

test("the back button first closes a page's full-screen video, and then leaves the page", () => {
  render(<RecoveringWebView source={{ html: '<video>' }} />);
  const view = () => screen.UNSAFE_getByType(WebView);
  const app = {
    postMessage: (data: string) => fireEvent(view(), 'message', { nativeEvent: { data } }),
  };
  const openPage = () => {
    const page = { fullscreenElement: null as object | null, addEventListener: jest.fn() };
    new Function('document', 'window', view().props.injectedJavaScript)(page, { ReactNativeWebView: app });
    const [, onFullScreenChange] = page.addEventListener.mock.calls[0];
    return (video: object | null) => {
      page.fullscreenElement = video;
      onFullScreenChange();
    };
  };

  const setFullScreenVideo = openPage();
  setFullScreenVideo({});
  act(() => expect(handleBackKey()).toBe(true));
  // The web view has to close the video, and the page reports that it has.
  expect(view().props.allowsFullscreenVideo).toBe(false);
  setFullScreenVideo(null);
  expect(view().props.allowsFullscreenVideo).toBe(true);
  expect(handleBackKey()).toBe(false);

  // The user hasn't touched the page since. Without this check, a page could block the back button forever.
  setFullScreenVideo({});
  expect(handleBackKey()).toBe(false);

  recordTouch();
  setFullScreenVideo({});
  openPage();
  expect(handleBackKey()).toBe(false);
});
