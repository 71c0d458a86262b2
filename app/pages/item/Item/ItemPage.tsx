import { IsolateErrors } from 'app/components/IsolateErrors';
import { openImageViewer } from 'app/components/imageViewer/openImageViewer';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { WebView } from 'app/components/kit/WebView';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { createAtom } from 'app/core/atom';
import { useNativeDriver } from 'app/core/device/nativeDriver';
import { useLoading } from 'app/core/store/hooks';
import { useStableCallbacks } from 'app/core/useStableCallbacks';
import { isLoaded } from 'app/models/item/entry';
import type { SharedLink } from 'app/models/user/account';
import { useMemo, useRef, useState } from 'react';
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ItemHeader, useHeaderHeight } from '../header/ItemHeader';
import { DetailContent, type DetailTab, DetailTabBar } from './DetailTabs';
import { ItemCarousel } from './ItemCarousel';
import { useItem } from './ItemContext';
import { ItemFooter } from './ItemFooter';
import { ItemInfoSection } from './ItemInfoSection';
import { Recommend } from './Recommend';
import { Reviews } from './Reviews';
import { StockTip } from './StockTip';
import { useRefreshStaleItem } from './useRefreshStaleItem';
import { useReloadOffersOnLogin } from './useReloadOffersOnLogin';
import { useReloadOnRegionChange } from './useReloadOnRegionChange';
import { useSections } from './useSections';
import { UnderStatusBarContext } from './VideoStatusBar';

/** The sections of the screen from top to bottom, by their index in `useSections`. */
const Section = { item: 0, reviews: 1, details: 2, service: 3, recommendations: 4 };

const openPictures = (images: { url: string }[], index = 0) =>
  openImageViewer({ imageUrls: images.map(({ url }) => url), index, backgroundColor: colors.white });

const tabsOf = (isArbitrage: boolean, hasService: boolean) => [
  { name: isArbitrage ? '赠品' : '商品', index: Section.item },
  ...(isArbitrage ? [] : [{ name: '评价', index: Section.reviews }]),
  { name: '详情', index: Section.details },
  ...(hasService && !isArbitrage ? [{ name: '服务', index: Section.service }] : []),
];

/** An item from its pictures down to what else may please. */
export function ItemPage({ sharedLink }: { sharedLink: SharedLink }) {
  const { bottom } = useSafeAreaInsets();
  const headerHeight = useHeaderHeight();
  const scroller = useRef<ScrollView>(null);
  const offsetY = useRef(new Animated.Value(0)).current;
  const { section, isNear, follow, measure, offsetOf } = useSections(headerHeight);
  const [tab, setTab] = useState<DetailTab>('pictures');
  const [isUnderStatusBar] = useState(() => createAtom(true));

  const item = useItem((entry) => entry.item.item);
  const isItemLoaded = useItem(isLoaded);
  const isArbitrage = useItem((entry) => entry.isArbitrage);
  const service = useItem((entry) => entry.item.itemDetail.service);
  const recommendations = useItem((entry) => entry.recommendations);
  const isReloading = useLoading('item/getItemInfo');
  useReloadOnRegionChange();
  useReloadOffersOnLogin();
  const isRenewing = useRefreshStaleItem();

  const tabs = useMemo(() => tabsOf(isArbitrage, !!service), [isArbitrage, service]);
  const { onTab } = useStableCallbacks({
    onTab: (position: number) => scroller.current?.scrollTo({ y: offsetOf(tabs[position].index) }),
  });
  /** The new tab begins at its top: it may be shorter than how far the old one was scrolled. */
  const changePinnedTab = (next: DetailTab) => {
    setTab(next);
    scroller.current?.scrollTo({ y: offsetOf(Section.details), animated: false });
  };
  const onScroll = Animated.event([{ nativeEvent: { contentOffset: { y: offsetY } } }], {
    useNativeDriver,
    listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      follow(nativeEvent.contentOffset.y);
      isUnderStatusBar.set(nativeEvent.contentOffset.y < headerHeight);
    },
  });

  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <View style={styles.content}>
        <Animated.ScrollView
          scrollsChildToFocus={false}
          ref={scroller}
          style={styles.scroll}
          onScroll={onScroll}
          scrollEventThrottle={16}
        >
          <View style={styles.section} onLayout={measure(Section.item)}>
            <UnderStatusBarContext.Provider value={isUnderStatusBar}>
              <ItemCarousel openImageViewer={openPictures} />
            </UnderStatusBarContext.Provider>
            <ItemInfoSection />
          </View>
          {isItemLoaded && (
            <IsolateErrors>
              <View style={styles.section} onLayout={measure(Section.reviews)}>
                {!isArbitrage && <Reviews openImageViewer={openPictures} />}
              </View>
              <View onLayout={measure(Section.details)}>
                <DetailTabBar active={tab} onChange={setTab} />
                {isNear(Section.details) && <DetailContent tab={tab} />}
              </View>
              <View onLayout={measure(Section.service)}>
                {service && isNear(Section.service) ? (
                  <View style={styles.service}>
                    <WebView Html={service} css={SERVICE_CSS} wrapStyle={styles.white} />
                  </View>
                ) : null}
              </View>
              <View onLayout={measure(Section.recommendations)}>
                {isNear(Section.recommendations) && <Recommend recommendations={recommendations} />}
              </View>
            </IsolateErrors>
          )}
        </Animated.ScrollView>
        {section === Section.details && (
          <View style={[styles.pinned, { top: headerHeight }]}>
            <DetailTabBar active={tab} onChange={changePinnedTab} />
          </View>
        )}
        <StockTip />
      </View>
      <ItemFooter />
      <ActivityIndicator animating={isReloading && !isRenewing} />
      <ItemHeader
        item={item}
        tabs={tabs}
        activeIndex={tabs.findIndex(({ index }) => index === section)}
        onTab={onTab}
        offsetY={offsetY}
        isFaint={isUnderStatusBar}
        sharedLink={sharedLink}
      />
    </View>
  );
}

const SERVICE_CSS = 'body { padding: 12px; font-size: 12px; }';

const styles = createStyles({
  page: { flex: 1, backgroundColor: colors.white },
  content: { flex: 1 },
  scroll: { flex: 1, backgroundColor: colors.ground },
  section: { paddingBottom: space.sm },
  service: { marginTop: space.sm },
  white: { backgroundColor: colors.white },
  pinned: { position: 'absolute', width: '100%' },
});
