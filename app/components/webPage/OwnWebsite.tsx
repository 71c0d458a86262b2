import { LoadError } from 'app/components/errors/LoadError';
import { isOwnHost } from 'app/core/http/baseUrl';
import { WebsiteView } from './WebsiteView';

export interface OwnWebsiteProps {
  url: string;
  /** Called with the messages that our own pages post. */
  onMessage: (text: unknown) => void;
}

/** Shows a page of our website, where the user has the same session as in the app. */
export function OwnWebsite({ url: pageUrl, onMessage }: OwnWebsiteProps) {
  return (
    <WebsiteView
      url={pageUrl}
      // Ignore messages from other websites: links may open them, and our pages may contain them in frames. A frame
      // that hides its URL reports "null", which `isOwnHost` would accept as a relative path.
      onMessage={({ nativeEvent: { url, data } }) =>
        /^https?:/.test(url) && isOwnHost(url) && onMessage(data)
      }
      renderError={(retry) => <LoadError onRetry={retry} />}
      applicationNameForUserAgent="Qumall"
    />
  );
}
