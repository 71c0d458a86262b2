import { useRef } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { LastingWebView } from './LastingWebView';

export interface PageFrameProps {
  page: string;
  /** Gets what this very page posts, and whether somebody has just touched the page. */
  onText: (text: unknown, isTouched: boolean) => void;
  /** The page wants to go elsewhere after a touch; it stays where it is. */
  onLeave: (address: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** A tap on a link is told well within this time. */
const TOUCH_MS = 1000;

/** Shows a page in a view of its own, apart from the app and from the mall's cookies. */
export function PageFrame({ page, onText, onLeave, style }: PageFrameProps) {
  const touchedAt = useRef(0);
  const isTouched = () => Date.now() - touchedAt.current < TOUCH_MS;
  const noteTouch = () => {
    touchedAt.current = Date.now();
  };
  return (
    <LastingWebView
      source={{ html: page }}
      // The end of a touch is told with the next frame: the page's word about the tap can come before it.
      onTouchStart={noteTouch}
      onTouchEnd={noteTouch}
      onMessage={({ nativeEvent }) => onText(nativeEvent.data, isTouched())}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => {
        if (url.startsWith('about:') || url.startsWith('data:')) return true;
        if (isTouched()) onLeave(url);
        return false;
      }}
      thirdPartyCookiesEnabled={false}
      applicationNameForUserAgent="Qumall"
      style={[styles.frame, style]}
    />
  );
}

const styles = StyleSheet.create({ frame: { backgroundColor: 'transparent' } });
