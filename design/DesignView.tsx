import { BackToTop } from 'app/components/BackToTop';
import { createStyles } from 'app/components/style/createStyles';
import { theme } from 'app/components/style/theme';
import { getWindowHeight } from 'app/components/style/window';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import { type ReactNode, useCallback, useMemo, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  View,
} from 'react-native';
import { DesignContext, type DesignInputs } from './DesignContext';
import { navigateAction } from './links';
import type { DesignWidgetRecord } from './records';
import { getComponent } from './registry';
import { convertStyle } from './styles';
import { type DesignPageHost, type Layout, useDesignPage } from './useDesignPage';
import { WidgetBoundary } from './WidgetBoundary';
import { TabsBar } from './widgets/TabsBar';

export interface DesignViewProps extends DesignPageHost {
  /** Stands at the top of the scrolled content. */
  renderHeader?: () => ReactNode;
  /** The page scrolls itself; otherwise it is a plain column in its host's scrolling. */
  useScrollView?: boolean;
  /** The height of what stands above the first widget in the scrolled content. */
  scrollOffsetTop?: number;
  /** How the host scrolls to a widget of a page that doesn't scroll itself. */
  scrollToKey?: (owner: string | undefined, offset: number) => void;
  scrollOffset?: (offset: number) => void;
}

const STICKY_MARGIN = 10;
const SCROLL_EVENT_MS = 16;

/** A page embeds itself when its id already stands among those around it. */
const embedsItself = (pageRoute = '') => {
  const ids = pageRoute.split(',');
  return ids.indexOf(ids[ids.length - 1]) < ids.length - 1;
};

/** Draws a page that the mall's operators laid out, by its path or its id. */
export function DesignView(props: DesignViewProps) {
  const { path, pageId, renderHeader, useScrollView = false, scrollOffsetTop = 0 } = props;
  const { layout, pageRoute, storageKey } = useDesignPage(props);
  const navigation = useNavigation();
  const isLoggedIn = useAppState(({ user }) => user.isLogin);
  const scroll = useRef<ScrollView>(null);
  const heights = useRef<Record<string, number>>({});
  const newest = useRef({ props, layout, isLoggedIn });
  newest.current = { props, layout, isLoggedIn };
  const [isStuck, setStuck] = useState(false);
  const [isFarDown, setFarDown] = useState(false);

  const scrollToKey = useCallback<DesignInputs['scrollToKey']>((key, extraOffset = 0, owner) => {
    const { props: host, layout: widgets } = newest.current;
    const offset = topOf(widgets, key, heights.current) + extraOffset + (host.scrollOffsetTop ?? 0);
    if (host.useScrollView) scroll.current?.scrollTo({ y: offset });
    else if (host.scrollToKey) host.scrollToKey(owner, offset);
    else host.scrollOffset?.(offset);
  }, []);

  const inputs = useMemo<DesignInputs>(
    () => ({
      pagePath: path,
      pageId,
      pageRoute,
      renderHeader,
      scrollToKey,
      gotoPage: (link) =>
        navigateAction(link, { navigation, isLoggedIn: newest.current.isLoggedIn, scrollToKey }),
    }),
    [path, pageId, pageRoute, renderHeader, scrollToKey, navigation],
  );

  if (embedsItself(pageRoute)) return null;
  if (!Array.isArray(layout)) {
    const categories = { ...layout, key: 'categories', component: 'categories', __styles: { flex: 1 } };
    return (
      <DesignContext.Provider value={inputs}>
        {layout.categories !== undefined && <Widget record={categories} />}
      </DesignContext.Provider>
    );
  }

  const tabs = layout.find(({ component }) => component === 'tabs');
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    const tabsTop =
      tabs && heights.current[tabs.key] !== undefined ? topOf(layout, tabs.key, heights.current) : -1;
    setStuck(tabsTop >= 0 && y > tabsTop + scrollOffsetTop - STICKY_MARGIN);
    setFarDown(y > getWindowHeight());
  };
  const backToTop = () => (useScrollView ? scroll.current?.scrollTo({ y: 0 }) : props.scrollOffset?.(0));
  const isSticky = (record: DesignWidgetRecord<{ floatTop?: boolean }>) =>
    isStuck && record.content?.data?.floatTop === true;

  const content = (
    <>
      {!tabs && renderHeader?.()}
      {layout
        .filter(({ component }) => component !== 'ball')
        .map((record) => (
          <Widget
            key={record.key}
            record={record}
            ceiling={record === tabs && isSticky(record)}
            onHeight={(height) => {
              heights.current[record.key] = height;
            }}
          />
        ))}
    </>
  );
  return (
    <DesignContext.Provider value={inputs}>
      <View style={[styles.page, useScrollView && styles.filling]} key={storageKey}>
        {useScrollView ? (
          <ScrollView
            ref={scroll}
            style={styles.filling}
            onScroll={onScroll}
            scrollEventThrottle={SCROLL_EVENT_MS}
            showsVerticalScrollIndicator={false}
          >
            {content}
          </ScrollView>
        ) : (
          content
        )}
        {tabs && <TabsBar designContext={tabs as never} tabsType="ceiling" ceiling={isSticky(tabs)} />}
        {layout
          .filter(({ component }) => component === 'ball')
          .map((record) => (
            <Widget key={record.key} record={record} />
          ))}
        <BackToTop visible={isFarDown} backToTop={backToTop} />
      </View>
    </DesignContext.Provider>
  );
}

/** How far down a widget stands: the heights of those above it; the top when there is no such widget. */
function topOf(layout: Layout, key: string, heights: Record<string, number>): number {
  if (!Array.isArray(layout)) return 0;
  const position = layout.findIndex((record) => record.key === key);
  return layout.slice(0, Math.max(position, 0)).reduce((sum, record) => sum + (heights[record.key] ?? 0), 0);
}

interface WidgetBoxProps {
  record: DesignWidgetRecord;
  ceiling?: boolean;
  onHeight?: (height: number) => void;
}

/** A widget in its box. One that this app doesn't know is left out. */
function Widget({ record, ceiling = false, onHeight }: WidgetBoxProps) {
  const { component, noWrapContainer, __styles } = record;
  const Component = component ? getComponent(component) : undefined;
  if (!Component) {
    if (component) console.warn(`not found component: ${component}!`);
    return null;
  }
  const widget = (
    <WidgetBoundary name={component}>
      <Component designContext={record as never} ceiling={ceiling} />
    </WidgetBoundary>
  );
  if (noWrapContainer) return widget;
  const measure = ({ nativeEvent }: LayoutChangeEvent) => onHeight?.(nativeEvent.layout.height);
  return (
    <View style={convertStyle(__styles)} onLayout={measure}>
      {widget}
    </View>
  );
}

const styles = createStyles({
  page: { backgroundColor: theme.fill_body },
  filling: { flex: 1 },
});
