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

/** A link to the mall may be somebody's. */
export interface Params extends SharedLink {
  /** "1" shows what the operators haven't released yet. */
  isPreview?: string;
}

/** The first screen: the mall's own page, or that of the partner shop whose app this is. */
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
          // The first return finds the page as new as it was.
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
