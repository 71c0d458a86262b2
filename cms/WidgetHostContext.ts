import type { Id } from 'app/core/id';
import { createContext, useContext } from 'react';
import type { ScrollToKey } from './links';
import type { DesignLink } from './records';

/** The page that contains a widget. Widgets read it with `useWidgetHost()`. */
export interface WidgetHost {
  pagePath?: string;
  pageId?: Id;
  /** IDs of the enclosing pages and this one, the outermost first, separated by commas. */
  pageRoute?: string;
  gotoPage: (link: DesignLink | null | undefined) => unknown;
  scrollToKey: ScrollToKey;
}

export const WidgetHostContext = createContext<WidgetHost | undefined>(undefined);

export function useWidgetHost(): WidgetHost {
  const host = useContext(WidgetHostContext);
  if (!host)
    throw new Error(
      'useWidgetHost was called outside of a campaign page. Wrap the widget in DesignView or WidgetHostContext.Provider',
    );
  return host;
}
