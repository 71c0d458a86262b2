import { IsolateErrors } from 'app/components/errors/IsolateErrors';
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
import { DetailContent, type DetailTab, DetailTabBar } from './details/DetailTabs';
import { Recommend } from './details/Recommend';
import { Reviews } from './details/Reviews';
import { ItemCarousel } from './gallery/ItemCarousel';
import { UnderStatusBarContext } from './gallery/VideoStatusBar';
import { useItem } from './ItemContext';
import { ItemInfoSection } from './info/ItemInfoSection';
import { ItemFooter } from './purchase/ItemFooter';
import { StockTip } from './purchase/StockTip';
import { useRefreshStaleItem } from './useRefreshStaleItem';
import { useReloadOffersOnLogin } from './useReloadOffersOnLogin';
import { useReloadOnRegionChange } from './useReloadOnRegionChange';
import { useScrollSections } from './useScrollSections';

/** The sections of the screen from top to bottom, by their index in `useScrollSections`. */
const Section = { item: 0, reviews: 1, details: 2, service: 3, recommendations: 4 };

const openImages = (images: { url: string }[], index = 0) =>
  openImageViewer({ imageUrls: images.map(({ url }) => url), index, backgroundColor: colors.white });

const getTabs = (isArbitrage: boolean, hasService: boolean) => [
  { name: isArbitrage ? '赠品' : '商品', index: Section.item },
  ...(isArbitrage ? [] : [{ name: '评价', index: Section.reviews }]),
  { name: '详情', index: Section.details },
  ...(hasService && !isArbitrage ? [{ name: '服务', index: Section.service }] : []),
];

/** The content of the item screen, from the images at the top to the recommendations at the bottom. */
export function ItemPage({ sharedLink }: { sharedLink: SharedLink }) {
  const { bottom } = useSafeAreaInsets();
  const headerHeight = useHeaderHeight();
  const scroller = useRef<ScrollView>(null);
  const offsetY = useRef(new Animated.Value(0)).current;
  const { section, isNear, handleScroll, measureSection, getSectionOffset } = useScrollSections(headerHeight);
  const [tab, setTab] = useState<DetailTab>('images');
  const [isUnderStatusBar] = useState(() => createAtom(true));

  const item = useItem((entry) => entry.item.item);
  const isItemLoaded = useItem(isLoaded);
  const isArbitrage = useItem((entry) => entry.isArbitrage);
  const service = useItem((entry) => entry.item.itemDetail.service);
  const recommendations = useItem((entry) => entry.recommendations);
  const isReloading = useLoading('item/getItemInfo');
  useReloadOnRegionChange();
  useReloadOffersOnLogin();
  const isRefreshing = useRefreshStaleItem();

  const tabs = useMemo(() => getTabs(isArbitrage, !!service), [isArbitrage, service]);
  const { onTab } = useStableCallbacks({
    onTab: (position: number) => scroller.current?.scrollTo({ y: getSectionOffset(tabs[position].index) }),
  });
  /** Scrolls to the top of the new tab, because it may be shorter than the current scroll position. */
  const changePinnedTab = (next: DetailTab) => {
    setTab(next);
    scroller.current?.scrollTo({ y: getSectionOffset(Section.details), animated: false });
  };
  const onScroll = Animated.event([{ nativeEvent: { contentOffset: { y: offsetY } } }], {
    useNativeDriver,
    listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      handleScroll(nativeEvent.contentOffset.y);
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
          <View style={styles.section} onLayout={measureSection(Section.item)}>
            <UnderStatusBarContext.Provider value={isUnderStatusBar}>
              <ItemCarousel openImageViewer={openImages} />
            </UnderStatusBarContext.Provider>
            <ItemInfoSection />
          </View>
          {isItemLoaded && (
            <IsolateErrors>
              <View style={styles.section} onLayout={measureSection(Section.reviews)}>
                {!isArbitrage && <Reviews openImageViewer={openImages} />}
              </View>
              <View onLayout={measureSection(Section.details)}>
                <DetailTabBar active={tab} onChange={setTab} />
                {isNear(Section.details) && <DetailContent tab={tab} />}
              </View>
              <View onLayout={measureSection(Section.service)}>
                {service && isNear(Section.service) ? (
                  <View style={styles.service}>
                    <WebView Html={service} css={SERVICE_CSS} wrapStyle={styles.white} />
                  </View>
                ) : null}
              </View>
              <View onLayout={measureSection(Section.recommendations)}>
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
      <ActivityIndicator animating={isReloading && !isRefreshing} />
      <ItemHeader
        item={item}
        tabs={tabs}
        activeIndex={tabs.findIndex(({ index }) => index === section)}
        onTabPress={onTab}
        offsetY={offsetY}
        isTransparent={isUnderStatusBar}
        sharedLink={sharedLink}
      />
    </View>
  );
}

const SERVICE_CSS = 'body { padding: 12px; font-size: 12px; }';

const styles = createStyles({
  page: { flex: 1, backgroundColor: colors.white },
  content: { flex: 1 },
  scroll: { flex: 1, backgroundColor: colors.background },
  section: { paddingBottom: space.sm },
  service: { marginTop: space.sm },
  white: { backgroundColor: colors.white },
  pinned: { position: 'absolute', width: '100%' },
});
