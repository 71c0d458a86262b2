import { LoadFailure } from 'app/components/LoadFailure';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { isMallAddress } from 'app/core/http/mallHost';
import { StyleSheet, View } from 'react-native';
import { SiteView } from './SiteView';

export interface SiteFrameProps {
  address: string;
  /** Gets what the mall's own pages post. */
  onText: (text: unknown) => void;
}

/** Shows a page of the mall's website, logged in as the app is. */
export function SiteFrame({ address, onText }: SiteFrameProps) {
  return (
    <SiteView
      address={address}
      // Links may lead out of the mall, and its pages have strangers' frames: what is said there is not for us.
      onMessage={({ nativeEvent: { url, data } }) =>
        /^https?:/.test(url) && isMallAddress(url) && onText(data)
      }
      renderFailure={(retry) => (
        <View style={styles.failure}>
          <LoadFailure onRetry={retry} />
        </View>
      )}
      applicationNameForUserAgent="Qumall"
    />
  );
}

const styles = createStyles({
  /** Lies over the page. */
  failure: { ...StyleSheet.absoluteFill, backgroundColor: colors.white },
});
