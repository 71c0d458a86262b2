import type { Id } from 'app/core/id';
import { createContext, useContext } from 'react';
import type { ScrollToKey } from './links';
import type { DesignLink } from './records';

/** What a page gives to all of its widgets. */
export interface WidgetHost {
  pagePath?: string;
  pageId?: Id;
  /** The ids from the outermost page to this one. */
  pageRoute?: string;
  gotoPage: (link: DesignLink | null | undefined) => unknown;
  scrollToKey: ScrollToKey;
}

export const WidgetHostContext = createContext<WidgetHost | undefined>(undefined);

export function useWidgetHost(): WidgetHost {
  const inputs = useContext(WidgetHostContext);
  if (!inputs) throw new Error('A widget needs a designed page around it');
  return inputs;
}
