import { randomUUID } from 'expo-crypto';
import { useMemo, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { addTapReporting, MAX_TAP_DELAY_MS } from './addTapReporting';
import { RecoveringWebView } from './RecoveringWebView';

export interface SandboxedHtmlProps {
  html: string;
  /** Gets what this very page posts, and whether somebody has just tapped on the page. */
  onMessage: (text: unknown, isTapped: boolean) => void;
  /** The page wants to go elsewhere after a tap; it stays where it is. */
  onOpenUrl: (url: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** Shows a page in a view of its own, apart from the app and from the mall's cookies. */
export function SandboxedHtml({ html: page, onMessage, onOpenUrl: onLeave, style }: SandboxedHtmlProps) {
  const [secret] = useState(randomUUID);
  const html = useMemo(() => addTapReporting(page, secret), [page, secret]);
  const tappedAt = useRef(0);
  const isTapped = () => Date.now() - tappedAt.current < MAX_TAP_DELAY_MS;
  const noteTap = () => {
    tappedAt.current = Date.now();
  };
  return (
    <RecoveringWebView
      source={{ html }}
      // The end of a touch is told with the next frame: the page's word about the tap can come before it.
      onTouchStart={noteTap}
      onTouchEnd={noteTap}
      onMessage={({ nativeEvent: { data } }) => (data === secret ? noteTap() : onMessage(data, isTapped()))}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => {
        if (url.startsWith('about:') || url.startsWith('data:')) return true;
        if (isTapped()) onLeave(url);
        return false;
      }}
      thirdPartyCookiesEnabled={false}
      applicationNameForUserAgent="Qumall"
      style={[styles.frame, style]}
    />
  );
}

const styles = StyleSheet.create({ frame: { backgroundColor: 'transparent' } });
