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
  /** Stands at the top of the scrolled content. */
  renderHeader?: () => ReactNode;
  /** Tells when the page is on its way, lost or empty. A part of a screen that can do without it keeps quiet. */
  showProgress?: boolean;
  /** Shown instead of the spinner while the page loads. */
  skeleton?: ReactNode;
  /** The page scrolls itself; otherwise it is a plain column in its host's scrolling. */
  useScrollView?: boolean;
  /** The height of what stands above the first widget in the scrolled content. */
  scrollOffsetTop?: number;
  /** How the host scrolls to a widget of a page that doesn't scroll itself. */
  scrollToKey?: (owner: string | undefined, offset: number) => void;
  scrollOffset?: (offset: number) => void;
}

/** A page embeds itself when its id already stands among those around it. */
const isEmbeddedInItself = (pageRoute = '') => {
  const ids = pageRoute.split(',');
  return ids.indexOf(ids[ids.length - 1]) < ids.length - 1;
};

const emptyLayout: Layout = [];

/** Draws a page that the mall's operators laid out, by its path or its id. */
export const DesignView = memo(function DesignView(props: DesignViewProps) {
  const { path, pageId, useScrollView, showProgress = useScrollView, skeleton } = props;
  const { page, ...progress } = useDesignPage(props);
  const { layout = emptyLayout, pageRoute } = page ?? {};
  const navigation = useNavigation();
  const isLogin = useAppState(({ user }) => user.isLogin);
  const isLoggedIn = useRef(isLogin);
  isLoggedIn.current = isLogin;
  const anchors = useRef<ScrollToKey>(undefined);

  const inputs = useMemo<WidgetHost>(() => {
    const scrollToKey: ScrollToKey = (...target) => anchors.current?.(...target);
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
    <WidgetHostContext.Provider value={inputs}>
      {Array.isArray(layout) ? (
        <WidgetPage
          key={path ?? pageId}
          {...props}
          layout={layout}
          placeholder={placeholder}
          anchors={anchors}
        />
      ) : layout.categories === undefined ? (
        placeholder
      ) : (
        <Widget record={layout} />
      )}
    </WidgetHostContext.Provider>
  );
});
