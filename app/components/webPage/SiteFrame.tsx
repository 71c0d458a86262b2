import { LoadFailure } from 'app/components/LoadFailure';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { isMallAddress } from 'app/core/http/mallHost';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';

export interface SiteFrameProps {
  address: string;
  /** Gets what the mall's own pages post. */
  onText: (text: unknown) => void;
}

/** Shows a page of the mall's website, logged in as the app is. */
export function SiteFrame({ address, onText }: SiteFrameProps) {
  const current = useRef(address);
  const view = useRef<WebView>(null);
  return (
    <WebView
      ref={view}
      source={{ uri: address }}
      onNavigationStateChange={({ url }) => {
        current.current = url;
      }}
      // Links may lead out of the mall; what is said there is not for us.
      onMessage={({ nativeEvent }) => isMallAddress(current.current) && onText(nativeEvent.data)}
      renderError={() => (
        <View style={styles.failure}>
          <LoadFailure onRetry={() => view.current?.reload()} />
        </View>
      )}
      sharedCookiesEnabled
      setSupportMultipleWindows={false}
      allowsInlineMediaPlayback
      allowsFullscreenVideo
      applicationNameForUserAgent="Qumall"
    />
  );
}

const styles = createStyles({
  /** Lies over the page. */
  failure: { ...StyleSheet.absoluteFill, backgroundColor: colors.white },
});
