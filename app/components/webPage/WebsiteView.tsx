import { openUrl } from 'app/components/links/openUrl';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { type ReactElement, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WebView, WebViewProps } from 'react-native-webview';
import { RecoveringWebView } from './RecoveringWebView';

type Settings = Pick<
  WebViewProps,
  | 'onNavigationStateChange'
  | 'onMessage'
  | 'applicationNameForUserAgent'
  | 'mixedContentMode'
  | 'scalesPageToFit'
  | 'startInLoadingState'
>;

interface WebsiteViewProps extends Settings {
  url: string;
  /** Covers a page that failed to load. `retry` loads it again. */
  renderError: (retry: () => void) => ReactElement;
}

/** URLs that open in the web view. All others belong to other apps, such as phone numbers and payments. */
const OWN_SCHEME = /^(https?|about|data|blob|javascript):/i;

const PAGE_LOADED = 'PAGE_HAS_LOADED';

/**
 * Runs in every page, to report that it has loaded. If a response was empty, Android shows its own error page, which
 * doesn't count.
 */
const reportLoadScript = `if (location.protocol !== 'chrome-error:') window.ReactNativeWebView.postMessage('${PAGE_LOADED}');`;

/** Pauses the page's videos and sounds. Runs in the page when another screen covers it. */
const pauseMediaScript = `document.querySelectorAll('video, audio').forEach(function (media) { media.pause(); });
true;`;

/**
 * A website in which the user can follow links. While another screen covers it, it stays open, and its videos and
 * sounds are paused.
 */
export function WebsiteView({ url: initialUrl, renderError, onMessage, ...props }: WebsiteViewProps) {
  // The page to open when the user retries. Responses to forms are never stored here, because Android doesn't call
  // `onShouldStartLoadWithRequest` for them.
  const lastUrl = useRef('');
  const [instance, setInstance] = useState({ count: 0, url: '' });
  const [hasFailed, setHasFailed] = useState(false);
  const view = useRef<WebView>(null);
  const isCovered = useIsCovered();
  useEffect(() => {
    if (isCovered) view.current?.injectJavaScript(pauseMediaScript);
  }, [isCovered]);
  // Remounts the web view, because Android's `reload` does nothing if a form got no response or no page has loaded yet.
  // After a form, opens the page that contained it: the form may have arrived, so it must not be sent twice.
  const retry = () => {
    setHasFailed(false);
    setInstance({ count: instance.count + 1, url: lastUrl.current });
  };
  return (
    <View style={styles.site}>
      <RecoveringWebView
        {...props}
        key={instance.count}
        ref={view}
        source={{ uri: instance.url || initialUrl }}
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={({ url }) => {
          const isOwn = OWN_SCHEME.test(url);
          if (!isOwn) void openUrl(url);
          else if (url.startsWith('http')) lastUrl.current = url;
          return isOwn;
        }}
        onError={(event) => {
          event.preventDefault();
          setHasFailed(true);
        }}
        // Show the error view for a 5xx until the server's own error page has loaded.
        onHttpError={({ nativeEvent }) => nativeEvent.statusCode >= 500 && setHasFailed(true)}
        injectedJavaScript={reportLoadScript}
        onMessage={(event) =>
          event.nativeEvent.data === PAGE_LOADED ? setHasFailed(false) : onMessage?.(event)
        }
      />
      {hasFailed && <View style={styles.failure}>{renderError(retry)}</View>}
    </View>
  );
}

const styles = createStyles({
  site: { flex: 1 },
  failure: { ...StyleSheet.absoluteFill, backgroundColor: colors.white },
});
