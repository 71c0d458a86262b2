import { LoadError } from 'app/components/errors/LoadError';
import { isMallUrl } from 'app/core/http/mallHost';
import { WebsiteView } from './WebsiteView';

export interface MallWebsiteProps {
  url: string;
  /** Called with the messages that our own pages post. */
  onMessage: (text: unknown) => void;
}

/** Shows a page of our website, where the user has the same session as in the app. */
export function MallWebsite({ url: pageUrl, onMessage }: MallWebsiteProps) {
  return (
    <WebsiteView
      url={pageUrl}
      // Ignore messages from other websites: links may open them, and our pages may contain them in frames. A frame
      // that hides its URL reports "null", which `isMallUrl` would accept as a relative path.
      onMessage={({ nativeEvent: { url, data } }) =>
        /^https?:/.test(url) && isMallUrl(url) && onMessage(data)
      }
      renderError={(retry) => <LoadError onRetry={retry} />}
      applicationNameForUserAgent="Qumall"
    />
  );
}
