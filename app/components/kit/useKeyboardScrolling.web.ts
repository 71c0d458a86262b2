import { type Ref, useCallback, useRef } from 'react';
import type { Scrollable } from './useKeyboardScrolling';

/** Everything that the Tab key reaches. */
const TAB_STOPS = ':is(a[href], button, input, select, textarea, [tabindex]):not(:disabled, [tabindex="-1"])';

/**
 * Lets the Tab key reach the view if it scrolls and contains nothing else to focus. Otherwise the view is no tab stop,
 * because browsers scroll to the element that gets the focus.
 */
function updateTabStop(view: HTMLElement) {
  const isScrollable = view.scrollHeight > view.clientHeight || view.scrollWidth > view.clientWidth;
  if (isScrollable && !view.querySelector(TAB_STOPS)) view.tabIndex = 0;
  else view.removeAttribute('tabindex');
}

export function useKeyboardScrolling<View extends Scrollable>(ref?: Ref<View>) {
  const observer = useRef<ResizeObserver>(undefined);
  return useCallback(
    (view: View | null) => {
      observer.current?.disconnect();
      const element = view?.getScrollableNode();
      if (element instanceof HTMLElement) {
        observer.current = new ResizeObserver(() => updateTabStop(element));
        // The content is observed too, because it grows when data has loaded.
        for (const box of [element, ...element.children]) observer.current.observe(box);
      }
      if (typeof ref === 'function') ref(view);
      else if (ref) ref.current = view;
    },
    [ref],
  );
}
