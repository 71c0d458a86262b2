import { getWindowHeight } from 'app/components/style/windowSize';
import { createUntouchedCheck } from 'app/core/tap';
import { useCallback, useRef } from 'react';
import type { ScrollToKey } from './links';
import type { DesignWidgetRecord } from './records';

/** The vertical space that a widget takes up: its height, and the margins above and below it. */
export interface WidgetExtent {
  marginTop: number;
  height: number;
  marginBottom: number;
}

interface ScrollFunctions {
  /** Renders the widgets up to this index. A widget has no position to scroll to until it is rendered. */
  renderUpTo: (index: number) => void;
  scrollTo: (offset: number, owner?: string) => void;
}

/** Keeps track of the positions of a page's widgets, and scrolls to them, for links to a widget. */
export function useAnchors(layout: DesignWidgetRecord[], { renderUpTo, scrollTo }: ScrollFunctions) {
  const extents = useRef(new Map<string, WidgetExtent>()).current;
  const getIndex = (key: string) => layout.findIndex((record) => record.key === key);
  const getHeight = (widgets: DesignWidgetRecord[]) =>
    widgets.reduce((sum, { key }) => {
      const extent = extents.get(key);
      return extent ? sum + extent.marginTop + extent.height + extent.marginBottom : sum;
    }, 0);

  /** Returns the distance of a widget from the top of the page, or 0 if the page has no such widget. */
  const getTop = (key: string) =>
    getHeight(layout.slice(0, Math.max(getIndex(key), 0))) + (extents.get(key)?.marginTop ?? 0);

  /** Repeats the last scroll when the size of a widget changes, because the target may have moved. */
  const scrollToTarget = useRef((_changed?: string) => {});
  const scrollToKey: ScrollToKey = (key, extraOffset = 0, owner) => {
    const isFollowing = createUntouchedCheck();
    const index = getIndex(key);
    const fillsWindowExcept = (changedKey: string) =>
      getHeight(layout.slice(index).filter((record) => record.key !== changedKey)) > getWindowHeight();
    scrollToTarget.current = (changedKey = key) => {
      if (!isFollowing()) scrollToTarget.current = () => {};
      // The target hasn't moved, and the page was already long enough to scroll to it.
      else if (getIndex(changedKey) > index && fillsWindowExcept(changedKey)) return;
      else if (index < 0 || extents.has(key)) scrollTo(getTop(key) + extraOffset, owner);
    };
    renderUpTo(index);
    scrollToTarget.current();
  };

  const onExtent = useCallback(
    (key: string, extent: WidgetExtent) => {
      extents.set(key, extent);
      scrollToTarget.current(key);
    },
    [extents],
  );
  return { getTop, onExtent, scrollToKey };
}
