import { openAddress } from 'app/components/links/openAddress';
import { type ReactElement, useState } from 'react';
import type { WebViewProps } from 'react-native-webview';
import { LastingWebView } from './LastingWebView';

interface SiteViewProps extends Omit<WebViewProps, 'source' | 'renderError'> {
  address: string;
  /** Lies over a page that didn't load, and can load it again. */
  renderFailure: (retry: () => void) => ReactElement;
}

/** What a page shows itself. Everything else is for another app: a telephone number, a payment. */
const OWN_SCHEME = /^(https?|about|data|blob|javascript):/i;

/** A website that people move about in. */
export function SiteView({ address, renderFailure, ...props }: SiteViewProps) {
  const [tries, setTries] = useState(0);
  return (
    <LastingWebView
      // Android's own `reload` does nothing, and says nothing, after a form that got no answer.
      key={tries}
      source={{ uri: address }}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => {
        const isOwn = OWN_SCHEME.test(url);
        if (!isOwn) void openAddress(url);
        return isOwn;
      }}
      // The view's own word about a failure would write the address, and who is logged in, into the phone's log.
      onError={() => {}}
      renderError={() => renderFailure(() => setTries(tries + 1))}
      {...props}
    />
  );
}
