import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import { memo, type ReactNode, useMemo, useRef } from 'react';
import { navigateAction, type ScrollToKey } from './links';
import type { DesignPageProps } from './PageLoader';
import { PagePlaceholder } from './PagePlaceholder';
import type { Layout } from './records';
import { useDesignPage } from './useDesignPage';
import { Widget } from './Widget';
import { type WidgetHost, WidgetHostContext } from './WidgetHostContext';
import { WidgetPage } from './WidgetPage';

export interface DesignViewProps extends DesignPageProps {
  /** Rendered above the widgets; scrolls with them. */
  renderHeader?: () => ReactNode;
  /**
   * Shows a spinner, errors and the empty state. By default only pages with `useScrollView` do. Leave it off for an
   * optional part of a screen.
   */
  showProgress?: boolean;
  /** A placeholder to show instead of the spinner while the page loads. */
  skeleton?: ReactNode;
  /**
   * Gives the page a scroll view of its own. By default it is a plain view, for use inside the screen's scroll view.
   */
  useScrollView?: boolean;
  /**
   * Height of the content above the first widget in the same scroll view, such as a header. Links to a widget scroll
   * that much further.
   */
  scrollOffsetTop?: number;
  /** Called with the position of a widget that a link leads to, if the page has no scroll view of its own. */
  scrollToKey?: (owner: string | undefined, offset: number) => void;
  /** Called with the position to scroll to if the page has no scroll view of its own and `scrollToKey` is omitted. */
  scrollOffset?: (offset: number) => void;
}

/** Whether the page contains itself, for example in one of its own tabs. Rendering it would never end. */
const isEmbeddedInItself = (pageRoute = '') => {
  const ids = pageRoute.split(',');
  return ids.indexOf(ids[ids.length - 1]) < ids.length - 1;
};

const emptyLayout: Layout = [];

/** Shows a campaign page, which operators build from widgets in the CMS. Pass its `path` or its `pageId`. */
export const DesignView = memo(function DesignView(props: DesignViewProps) {
  const { path, pageId, useScrollView, showProgress = useScrollView, skeleton } = props;
  const { page, ...progress } = useDesignPage(props);
  const { layout = emptyLayout, pageRoute } = page ?? {};
  const navigation = useNavigation();
  const isLogin = useAppState(({ user }) => user.isLogin);
  const isLoggedIn = useRef(isLogin);
  isLoggedIn.current = isLogin;
  const scrollToKeyRef = useRef<ScrollToKey>(undefined);

  const widgetHost = useMemo<WidgetHost>(() => {
    const scrollToKey: ScrollToKey = (...target) => scrollToKeyRef.current?.(...target);
    return {
      pagePath: path,
      pageId,
      pageRoute,
      scrollToKey,
      gotoPage: (link) => navigateAction(link, { navigation, isLoggedIn: isLoggedIn.current, scrollToKey }),
    };
  }, [path, pageId, pageRoute, navigation]);

  if (isEmbeddedInItself(pageRoute)) return null;
  const placeholder = showProgress && <PagePlaceholder {...progress} skeleton={skeleton} />;
  return (
    <WidgetHostContext.Provider value={widgetHost}>
      {Array.isArray(layout) ? (
        <WidgetPage
          key={path ?? pageId}
          {...props}
          layout={layout}
          placeholder={placeholder}
          scrollToKeyRef={scrollToKeyRef}
        />
      ) : layout.categories === undefined ? (
        placeholder
      ) : (
        <Widget record={layout} />
      )}
    </WidgetHostContext.Provider>
  );
});
