import { type Ref, useRef, useState } from 'react';
import { WebView, type WebViewProps } from 'react-native-webview';
import { filmWatch, useFullScreenVideo } from './useFullScreenVideo';

interface LastingWebViewProps extends WebViewProps {
  ref?: Ref<WebView>;
}

/** Timers stand still while the app is out of sight: there the page would soon be ended again. */
const REST_MS = 1000;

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
}: LastingWebViewProps) {
  const video = useFullScreenVideo();
  const address = useRef('');
  const [life, setLife] = useState({ count: 0, address: '' });
  const beginAnew = () => setLife(({ count }) => ({ count: count + 1, address: address.current }));
  return (
    <WebView
      key={life.count}
      ref={ref}
      source={life.address ? { uri: life.address } : source}
      onNavigationStateChange={(place) => {
        // Android also tells where a page of HTML was not let go.
        if (source && 'uri' in source && place.url.startsWith('http')) address.current = place.url;
        onNavigationStateChange?.(place);
      }}
      onRenderProcessGone={() => setTimeout(beginAnew, REST_MS)}
      // What would open a window of its own opens here.
      setSupportMultipleWindows={false}
      allowsFullscreenVideo={video.allowsFullscreenVideo}
      // The first may still meet the page before; the second waits for all pictures.
      injectedJavaScriptBeforeContentLoaded={filmWatch}
      injectedJavaScript={`${injectedJavaScript}${filmWatch}`}
      onMessage={(event) => !video.hears(event.nativeEvent.data) && onMessage?.(event)}
      {...props}
    />
  );
}
