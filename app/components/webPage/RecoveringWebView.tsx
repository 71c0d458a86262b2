import { type Ref, useRef, useState } from 'react';
import { WebView, type WebViewProps } from 'react-native-webview';
import { fullScreenVideoScript, useFullScreenVideo } from './useFullScreenVideo';

interface RecoveringWebViewProps extends WebViewProps {
  ref?: Ref<WebView>;
}

/**
 * Delay before the page is opened again. Timers don't run in the background, so the page isn't reopened there, where
 * Android would soon end it again.
 */
const RESTART_DELAY_MS = 1000;

/**
 * A web view that recovers when Android ends its renderer to free memory. That leaves an empty view, so the page is
 * opened again at its last URL.
 */
export function RecoveringWebView({
  ref,
  source,
  onNavigationStateChange,
  onMessage,
  injectedJavaScript = '',
  ...props
}: RecoveringWebViewProps) {
  const video = useFullScreenVideo();
  const url = useRef('');
  const [instance, setInstance] = useState({ count: 0, url: '' });
  const remount = () => setInstance(({ count }) => ({ count: count + 1, url: url.current }));
  return (
    <WebView
      key={instance.count}
      ref={ref}
      source={instance.url ? { uri: instance.url } : source}
      onNavigationStateChange={(navigationState) => {
        // For HTML sources, Android also reports URLs that the page wasn't allowed to open.
        if (source && 'uri' in source && navigationState.url.startsWith('http'))
          url.current = navigationState.url;
        onNavigationStateChange?.(navigationState);
      }}
      onRenderProcessGone={() => setTimeout(remount, RESTART_DELAY_MS)}
      // Open links that ask for a new window in this one.
      setSupportMultipleWindows={false}
      allowsFullscreenVideo={video.allowsFullscreenVideo}
      // Inject the script twice: before the content, because afterwards it has to wait for all images, and after it,
      // because the first injection may still reach the previous page.
      injectedJavaScriptBeforeContentLoaded={fullScreenVideoScript}
      injectedJavaScript={`${injectedJavaScript}${fullScreenVideoScript}`}
      onMessage={(event) => !video.handleMessage(event.nativeEvent.data) && onMessage?.(event)}
      {...props}
    />
  );
}
