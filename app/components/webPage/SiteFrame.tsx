import { isMallAddress } from 'app/core/http/mallHost';
import { useRef } from 'react';
import { WebView } from 'react-native-webview';

export interface SiteFrameProps {
  address: string;
  /** Gets what the mall's own pages post. */
  onText: (text: unknown) => void;
}

/** Shows a page of the mall's website, logged in as the app is. */
export function SiteFrame({ address, onText }: SiteFrameProps) {
  const current = useRef(address);
  return (
    <WebView
      source={{ uri: address }}
      onNavigationStateChange={({ url }) => {
        current.current = url;
      }}
      // Links may lead out of the mall; what is said there is not for us.
      onMessage={({ nativeEvent }) => isMallAddress(current.current) && onText(nativeEvent.data)}
      sharedCookiesEnabled
      setSupportMultipleWindows={false}
      allowsInlineMediaPlayback
      allowsFullscreenVideo
      applicationNameForUserAgent="Qumall"
    />
  );
}
