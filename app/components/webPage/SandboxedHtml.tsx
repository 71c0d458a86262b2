import { randomUUID } from 'expo-crypto';
import { useMemo, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { addTapReporting, MAX_TAP_DELAY_MS } from './addTapReporting';
import { RecoveringWebView } from './RecoveringWebView';

export interface SandboxedHtmlProps {
  html: string;
  /** Called with the messages that the page posts, and whether the user has just tapped the page. */
  onMessage: (text: unknown, isTapped: boolean) => void;
  /** Called if the page wants to open a URL after a tap. The view itself never opens another page. */
  onOpenUrl: (url: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** Shows an HTML page that has no access to the app or the session cookies. */
export function SandboxedHtml({ html: page, onMessage, onOpenUrl, style }: SandboxedHtmlProps) {
  const [secret] = useState(randomUUID);
  const html = useMemo(() => addTapReporting(page, secret), [page, secret]);
  const tappedAt = useRef(0);
  const isTapped = () => Date.now() - tappedAt.current < MAX_TAP_DELAY_MS;
  const recordTap = () => {
    tappedAt.current = Date.now();
  };
  return (
    <RecoveringWebView
      source={{ html }}
      // Record the start of a touch as well, because the page's message about a tap can arrive before `onTouchEnd`.
      onTouchStart={recordTap}
      onTouchEnd={recordTap}
      onMessage={({ nativeEvent: { data } }) => (data === secret ? recordTap() : onMessage(data, isTapped()))}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => {
        if (url.startsWith('about:') || url.startsWith('data:')) return true;
        if (isTapped()) onOpenUrl(url);
        return false;
      }}
      thirdPartyCookiesEnabled={false}
      applicationNameForUserAgent="Qumall"
      style={[styles.frame, style]}
    />
  );
}

const styles = StyleSheet.create({ frame: { backgroundColor: 'transparent' } });
