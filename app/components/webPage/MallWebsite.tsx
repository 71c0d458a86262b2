import { LoadFailure } from 'app/components/LoadFailure';
import { isMallUrl } from 'app/core/http/mallHost';
import { SiteView } from './SiteView';

export interface SiteFrameProps {
  address: string;
  /** Gets what the mall's own pages post. */
  onText: (text: unknown) => void;
}

/** Shows a page of the mall's website, logged in as the app is. */
export function MallWebsite({ address, onText }: SiteFrameProps) {
  return (
    <SiteView
      address={address}
      // Links may lead out of the mall, and its pages have strangers' frames: what is said there is not for us. One that
      // hides its address says "null", which would pass for a path of the mall's.
      onMessage={({ nativeEvent: { url, data } }) => /^https?:/.test(url) && isMallUrl(url) && onText(data)}
      renderFailure={(retry) => <LoadFailure onRetry={retry} />}
      applicationNameForUserAgent="Qumall"
    />
  );
}
