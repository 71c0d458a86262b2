import { randomUUID } from 'expo-crypto';
import { useMemo, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { RecoveringWebView } from './RecoveringWebView';
import { TAP_MS, withTapWatch } from './withTapWatch';

export interface PageFrameProps {
  page: string;
  /** Gets what this very page posts, and whether somebody has just tapped on the page. */
  onText: (text: unknown, isTapped: boolean) => void;
  /** The page wants to go elsewhere after a tap; it stays where it is. */
  onLeave: (address: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** Shows a page in a view of its own, apart from the app and from the mall's cookies. */
export function SandboxedHtml({ page, onText, onLeave, style }: PageFrameProps) {
  const [secret] = useState(randomUUID);
  const html = useMemo(() => withTapWatch(page, secret), [page, secret]);
  const tappedAt = useRef(0);
  const isTapped = () => Date.now() - tappedAt.current < TAP_MS;
  const noteTap = () => {
    tappedAt.current = Date.now();
  };
  return (
    <RecoveringWebView
      source={{ html }}
      // The end of a touch is told with the next frame: the page's word about the tap can come before it.
      onTouchStart={noteTap}
      onTouchEnd={noteTap}
      onMessage={({ nativeEvent: { data } }) => (data === secret ? noteTap() : onText(data, isTapped()))}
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
