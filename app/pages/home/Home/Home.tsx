import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useTabRefocusCount } from 'app/core/navigation/useTabRefocusCount';
import { useAppState } from 'app/core/store/hooks';
import type { SharedLink } from 'app/models/user/account';
import { DesignView } from 'cms/DesignView';
import { View } from 'react-native';
import { getHomePagePath } from './firstPage';
import { HomeSkeleton } from './HomeSkeleton';
import { HomeTopBar } from './HomeTopBar';
import { ShareButton } from './ShareButton';
import { useShopSign } from './shopSign/useShopSign';
import { useHomeConsent } from './useHomeConsent';

/** Params of a shared link may include the ID of the user who shared it. */
export interface Params extends SharedLink {
  /** "1" shows the draft that operators haven't published yet. */
  isPreview?: string;
}

/** The home tab: the home page of the current partner shop, or the general one outside a partner shop. */
export default function Home({ params: { isPreview } }: ScreenProps<Params>) {
  const loadingStorage = useAppState(({ system }) => system.loadingStorage);
  const shopIdToken = useAppState(({ system }) => system.shopIdToken);
  const forceFreshCount = useAppState(({ home }) => home.forceFreshCount);
  const refocusCount = useTabRefocusCount('Home');
  const sign = useShopSign();
  useHomeConsent();
  return (
    <View style={styles.screen}>
      <HomeTopBar />
      {loadingStorage || !sign ? (
        <ActivityIndicator animating />
      ) : (
        <DesignView
          path={getHomePagePath(shopIdToken)}
          isPreview={isPreview === '1'}
          // Subtract 1, so that the first return to the tab doesn't reload the page. `DesignView` reloads only for
          // values above 0.
          refreshCount={refocusCount + forceFreshCount - 1}
          useScrollView
          skeleton={<HomeSkeleton />}
          renderHeader={sign.render}
          scrollOffsetTop={sign.height}
        />
      )}
      <ShareButton />
    </View>
  );
}

const styles = createStyles({ screen: { flex: 1, backgroundColor: colors.white } });
