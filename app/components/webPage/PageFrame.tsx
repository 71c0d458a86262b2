import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';

export interface PageFrameProps {
  page: string;
  /** Gets what this very page posts. */
  onText: (text: unknown) => void;
  /** The page wants to go elsewhere; it stays where it is. */
  onLeave: (address: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** Shows a page in a view of its own, apart from the app and from the mall's cookies. */
export const PageFrame = ({ page, onText, onLeave, style }: PageFrameProps) => (
  <WebView
    source={{ html: page }}
    onMessage={({ nativeEvent }) => onText(nativeEvent.data)}
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={({ url }) => {
      if (url.startsWith('about:') || url.startsWith('data:')) return true;
      onLeave(url);
      return false;
    }}
    scrollEnabled={false}
    bounces={false}
    setSupportMultipleWindows={false}
    thirdPartyCookiesEnabled={false}
    allowsInlineMediaPlayback
    allowsFullscreenVideo
    applicationNameForUserAgent="Qumall"
    style={[styles.frame, style]}
  />
);

const styles = StyleSheet.create({ frame: { backgroundColor: 'transparent' } });
