import { type Ref, useRef, useState } from 'react';
import { WebView, type WebViewProps } from 'react-native-webview';
import { fullScreenVideoScript, useFullScreenVideo } from './useFullScreenVideo';

interface RecoveringWebViewProps extends WebViewProps {
  ref?: Ref<WebView>;
}

/** Timers stand still while the app is out of sight: there the page would soon be ended again. */
const RESTART_DELAY_MS = 1000;

/**
 * A page in the system's own view. Android ends what draws pages when its memory is short, and leaves an empty view: the
 * page is then opened anew, at its last address.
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
  const [instance, setInstance] = useState({ count: 0, address: '' });
  const remount = () => setInstance(({ count }) => ({ count: count + 1, address: url.current }));
  return (
    <WebView
      key={instance.count}
      ref={ref}
      source={instance.address ? { uri: instance.address } : source}
      onNavigationStateChange={(navigationState) => {
        // Android also tells where a page of HTML was not let go.
        if (source && 'uri' in source && navigationState.url.startsWith('http'))
          url.current = navigationState.url;
        onNavigationStateChange?.(navigationState);
      }}
      onRenderProcessGone={() => setTimeout(remount, RESTART_DELAY_MS)}
      // What would open a window of its own opens here.
      setSupportMultipleWindows={false}
      allowsFullscreenVideo={video.allowsFullscreenVideo}
      // The first may still meet the page before; the second waits for all pictures.
      injectedJavaScriptBeforeContentLoaded={fullScreenVideoScript}
      injectedJavaScript={`${injectedJavaScript}${fullScreenVideoScript}`}
      onMessage={(event) => !video.handleMessage(event.nativeEvent.data) && onMessage?.(event)}
      {...props}
    />
  );
}
