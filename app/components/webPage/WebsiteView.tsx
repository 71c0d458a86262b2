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
  /** Lies over a page that didn't load, and can load it again. */
  renderError: (retry: () => void) => ReactElement;
}

/** What a page shows itself. Everything else is for another app: a telephone number, a payment. */
const OWN_SCHEME = /^(https?|about|data|blob|javascript):/i;

const PAGE_LOADED = 'PAGE_HAS_ARRIVED';

/** Runs in every page that has loaded. In place of an empty answer that is a page of Android's own. */
const reportLoadScript = `if (location.protocol !== 'chrome-error:') window.ReactNativeWebView.postMessage('${PAGE_LOADED}');`;

/** Runs in a page that another screen covers. */
const pauseMediaScript = `document.querySelectorAll('video, audio').forEach(function (film) { film.pause(); });
true;`;

/** A website that people move about in. Under another screen it stays where it is, and falls silent. */
export function WebsiteView({ url: initialUrl, renderError, onMessage, ...props }: WebsiteViewProps) {
  // Android asks about each page that an address leads to, and never about the answer to a form.
  const lastUrl = useRef('');
  const [instance, setInstance] = useState({ count: 0, address: '' });
  const [hasFailed, setHasFailed] = useState(false);
  const view = useRef<WebView>(null);
  const isCovered = useIsCovered();
  useEffect(() => {
    if (isCovered) view.current?.injectJavaScript(pauseMediaScript);
  }, [isCovered]);
  // Android's own `reload` does nothing, and says nothing, where a form got no answer or no page has come yet. After a form
  // people are back at the page before it: what they sent may have arrived.
  const retry = () => {
    setHasFailed(false);
    setInstance({ count: instance.count + 1, address: lastUrl.current });
  };
  return (
    <View style={styles.site}>
      <RecoveringWebView
        {...props}
        key={instance.count}
        ref={view}
        source={{ uri: instance.address || initialUrl }}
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
        // A server that fails may have something to say about it: its page is shown as soon as it has arrived.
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
