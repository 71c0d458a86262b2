import { LoadError } from 'app/components/errors/LoadError';
import { isMallUrl } from 'app/core/http/mallHost';
import { WebsiteView } from './WebsiteView';

export interface MallWebsiteProps {
  url: string;
  /** Gets what the mall's own pages post. */
  onMessage: (text: unknown) => void;
}

/** Shows a page of the mall's website, logged in as the app is. */
export function MallWebsite({ url: pageUrl, onMessage }: MallWebsiteProps) {
  return (
    <WebsiteView
      url={pageUrl}
      // Links may lead out of the mall, and its pages have strangers' frames: what is said there is not for us. One that
      // hides its address says "null", which would pass for a path of the mall's.
      onMessage={({ nativeEvent: { url, data } }) =>
        /^https?:/.test(url) && isMallUrl(url) && onMessage(data)
      }
      renderError={(retry) => <LoadError onRetry={retry} />}
      applicationNameForUserAgent="Qumall"
    />
  );
}
