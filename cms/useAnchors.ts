import { getWindowHeight } from 'app/components/style/window';
import { untilTouched } from 'app/core/tap';
import { useCallback, useRef } from 'react';
import type { ScrollToKey } from './links';
import type { DesignWidgetRecord } from './records';

/** What a widget takes of its page: its height, and the margins of its box. */
export interface Extent {
  above: number;
  height: number;
  below: number;
}

interface Scrolling {
  /** Draws the widgets up to this one. */
  growTo: (position: number) => void;
  scrollTo: (offset: number, owner?: string) => void;
}

/** Knows where the widgets of a page stand, as they were laid out, and scrolls to them. */
export function useAnchors(layout: DesignWidgetRecord[], { growTo, scrollTo }: Scrolling) {
  const extents = useRef(new Map<string, Extent>()).current;
  const positionOf = (key: string) => layout.findIndex((record) => record.key === key);
  const heightOf = (widgets: DesignWidgetRecord[]) =>
    widgets.reduce((sum, { key }) => {
      const extent = extents.get(key);
      return extent ? sum + extent.above + extent.height + extent.below : sum;
    }, 0);

  /** How far down a widget begins; the top when the page has no such widget. */
  const topOf = (key: string) =>
    heightOf(layout.slice(0, Math.max(positionOf(key), 0))) + (extents.get(key)?.above ?? 0);

  /** Scrolls to where somebody wants to be, for as long as that moves. */
  const follow = useRef((_changed?: string) => {});
  const scrollToKey: ScrollToKey = (key, extraOffset = 0, owner) => {
    const isFollowed = untilTouched();
    const position = positionOf(key);
    const fillsWindowWithout = (changed: string) =>
      heightOf(layout.slice(position).filter((record) => record.key !== changed)) > getWindowHeight();
    follow.current = (changed = key) => {
      if (!isFollowed()) follow.current = () => {};
      // The page had room enough to scroll there already.
      else if (positionOf(changed) > position && fillsWindowWithout(changed)) return;
      else if (position < 0 || extents.has(key)) scrollTo(topOf(key) + extraOffset, owner);
    };
    growTo(position);
    follow.current();
  };

  const onExtent = useCallback(
    (key: string, extent: Extent) => {
      extents.set(key, extent);
      follow.current(key);
    },
    [extents],
  );
  return { topOf, onExtent, scrollToKey };
}
