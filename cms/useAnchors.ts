import { getWindowHeight } from 'app/components/style/windowSize';
import { createUntouchedCheck } from 'app/core/tap';
import { useCallback, useRef } from 'react';
import type { ScrollToKey } from './links';
import type { DesignWidgetRecord } from './records';

/** The vertical space that a widget takes up: its height, and the margins of its box. */
export interface WidgetExtent {
  marginTop: number;
  height: number;
  marginBottom: number;
}

interface ScrollFunctions {
  /** Renders the widgets up to this index, because others have no position yet. */
  renderUpTo: (position: number) => void;
  scrollTo: (offset: number, owner?: string) => void;
}

/** Finds the positions of a page's widgets, and scrolls to them. */
export function useAnchors(layout: DesignWidgetRecord[], { renderUpTo, scrollTo }: ScrollFunctions) {
  const extents = useRef(new Map<string, WidgetExtent>()).current;
  const getPosition = (key: string) => layout.findIndex((record) => record.key === key);
  const getHeight = (widgets: DesignWidgetRecord[]) =>
    widgets.reduce((sum, { key }) => {
      const extent = extents.get(key);
      return extent ? sum + extent.marginTop + extent.height + extent.marginBottom : sum;
    }, 0);

  /** Returns the distance of a widget from the top of the page, or 0 if the page has no such widget. */
  const getTop = (key: string) =>
    getHeight(layout.slice(0, Math.max(getPosition(key), 0))) + (extents.get(key)?.marginTop ?? 0);

  /** Repeats the last scroll when the size of a widget changes, because the target may have moved. */
  const scrollToTarget = useRef((_changed?: string) => {});
  const scrollToKey: ScrollToKey = (key, extraOffset = 0, owner) => {
    const isFollowing = createUntouchedCheck();
    const position = getPosition(key);
    const fillsWindowExcept = (changedKey: string) =>
      getHeight(layout.slice(position).filter((record) => record.key !== changedKey)) > getWindowHeight();
    scrollToTarget.current = (changedKey = key) => {
      if (!isFollowing()) scrollToTarget.current = () => {};
      // The target hasn't moved, and the page was already long enough to scroll to it.
      else if (getPosition(changedKey) > position && fillsWindowExcept(changedKey)) return;
      else if (position < 0 || extents.has(key)) scrollTo(getTop(key) + extraOffset, owner);
    };
    renderUpTo(position);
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
