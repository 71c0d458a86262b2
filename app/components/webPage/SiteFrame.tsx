import { LoadFailure } from 'app/components/LoadFailure';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { isMallAddress } from 'app/core/http/mallHost';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { SiteView } from './SiteView';

export interface SiteFrameProps {
  address: string;
  /** Gets what the mall's own pages post. */
  onText: (text: unknown) => void;
}

/** Shows a page of the mall's website, logged in as the app is. */
export function SiteFrame({ address, onText }: SiteFrameProps) {
  const current = useRef(address);
  return (
    <SiteView
      address={address}
      onNavigationStateChange={({ url }) => {
        current.current = url;
      }}
      // Links may lead out of the mall; what is said there is not for us.
      onMessage={({ nativeEvent }) => isMallAddress(current.current) && onText(nativeEvent.data)}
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
