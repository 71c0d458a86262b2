import { useHasElapsed } from 'app/core/useHasElapsed';
import { useRef, useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions } from 'react-native';

/** How many pixels below the header a section may start and still count as the current one. */
const HEADER_TOLERANCE = 6;
/** How long to wait before rendering the sections further down, so that the screen opens faster. */
const LAZY_RENDER_DELAY_MS = 300;

const FOOTER_HEIGHT = 50;

/** Returns the index of the section right below the header. `tops` are the Y coordinates where the sections start. */
export const findSectionAt = (offset: number, tops: readonly number[], headerHeight: number) =>
  Math.max(
    0,
    tops.findLastIndex((top) => top - headerHeight <= offset + HEADER_TOLERANCE),
  );

/** Returns the Y coordinates where the sections start, up to the first one that hasn't been measured yet. */
function getSectionTops(heights: readonly (number | undefined)[]): number[] {
  const tops = [0];
  for (const height of heights) {
    if (height === undefined) break;
    tops.push(tops[tops.length - 1] + height);
  }
  return tops.slice(0, heights.length);
}

/**
 * Tracks which section of a scroll view is current, and which ones are near enough to render. There must be no gaps
 * between the sections.
 */
export function useScrollSections(headerHeight: number) {
  const { height } = useWindowDimensions();
  // Add up heights instead of storing Y coordinates: browsers don't call `onLayout` if a section only moves.
  const heights = useRef<(number | undefined)[]>([]).current;
  const offset = useRef(0);
  const [section, setSection] = useState(0);
  const [renderedUpTo, setRenderedUpTo] = useState(0);
  const isOpeningOver = useHasElapsed(LAZY_RENDER_DELAY_MS);

  const updateSections = () => {
    const tops = getSectionTops(heights);
    setSection(findSectionAt(offset.current, tops, headerHeight));
    // Most users don't scroll. Until they do, render only the sections that are visible without scrolling.
    const renderDistance = offset.current > 0 ? 1.5 * height : height - FOOTER_HEIGHT;
    const lastVisibleSection = tops.findLastIndex((top) => top < offset.current + renderDistance);
    setRenderedUpTo((previous) => Math.max(previous, lastVisibleSection));
  };
  return {
    section,
    /** Whether to render the section. Stays true once the section has been near the visible area. */
    isNear: (index: number) => isOpeningOver && index <= renderedUpTo,
    handleScroll(next: number) {
      offset.current = next;
      updateSections();
    },
    measureSection:
      (index: number) =>
      ({ nativeEvent }: LayoutChangeEvent) => {
        heights[index] = nativeEvent.layout.height;
        updateSections();
      },
    /** Returns the scroll offset that puts the section right below the header. */
    getSectionOffset: (index: number) =>
      index === 0 ? 0 : (getSectionTops(heights)[index] ?? 0) - headerHeight + 2,
  };
}
