import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import { memo, type ReactNode, useMemo, useRef } from 'react';
import { DesignContext, type DesignInputs } from './DesignContext';
import { navigateAction, type ScrollToKey } from './links';
import type { DesignPageHost } from './PageLoad';
import { PagePlaceholder } from './PagePlaceholder';
import type { Layout } from './records';
import { useDesignPage } from './useDesignPage';
import { Widget } from './Widget';
import { WidgetPage } from './WidgetPage';

export interface DesignViewProps extends DesignPageHost {
  /** Stands at the top of the scrolled content. */
  renderHeader?: () => ReactNode;
  /** Tells when the page is on its way, lost or empty. A part of a screen that can do without it keeps quiet. */
  tellsProgress?: boolean;
  /** The page scrolls itself; otherwise it is a plain column in its host's scrolling. */
  useScrollView?: boolean;
  /** The height of what stands above the first widget in the scrolled content. */
  scrollOffsetTop?: number;
  /** How the host scrolls to a widget of a page that doesn't scroll itself. */
  scrollToKey?: (owner: string | undefined, offset: number) => void;
  scrollOffset?: (offset: number) => void;
}

/** A page embeds itself when its id already stands among those around it. */
const embedsItself = (pageRoute = '') => {
  const ids = pageRoute.split(',');
  return ids.indexOf(ids[ids.length - 1]) < ids.length - 1;
};

const nothing: Layout = [];

/** Draws a page that the mall's operators laid out, by its path or its id. */
export const DesignView = memo(function DesignView(props: DesignViewProps) {
  const { path, pageId, useScrollView, tellsProgress = useScrollView } = props;
  const { page, ...progress } = useDesignPage(props);
  const { layout = nothing, pageRoute } = page ?? {};
  const navigation = useNavigation();
  const isLogin = useAppState(({ user }) => user.isLogin);
  const isLoggedIn = useRef(isLogin);
  isLoggedIn.current = isLogin;
  const anchors = useRef<ScrollToKey>(undefined);

  const inputs = useMemo<DesignInputs>(() => {
    const scrollToKey: ScrollToKey = (...target) => anchors.current?.(...target);
    return {
      pagePath: path,
      pageId,
      pageRoute,
      scrollToKey,
      gotoPage: (link) => navigateAction(link, { navigation, isLoggedIn: isLoggedIn.current, scrollToKey }),
    };
  }, [path, pageId, pageRoute, navigation]);

  if (embedsItself(pageRoute)) return null;
  const standIn = tellsProgress && <PagePlaceholder {...progress} />;
  return (
    <DesignContext.Provider value={inputs}>
      {Array.isArray(layout) ? (
        <WidgetPage key={path ?? pageId} {...props} layout={layout} standIn={standIn} anchors={anchors} />
      ) : layout.categories === undefined ? (
        standIn
      ) : (
        <Widget record={layout} />
      )}
    </DesignContext.Provider>
  );
});
