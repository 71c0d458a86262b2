import { useHasElapsed } from 'app/core/useHasElapsed';
import { useRef, useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions } from 'react-native';

/** A section counts as shown a little before its top is under the header. */
const HEADER_TOLERANCE = 6;
/** The opening comes first; what lies further down is drawn after it. */
const LAZY_RENDER_DELAY_MS = 300;

const FOOTER_HEIGHT = 50;

/** Which section a scrolled screen shows, by where each begins; past the last one the number of sections. */
export const findSectionAt = (offset: number, tops: readonly number[], headerHeight: number) =>
  Math.max(
    0,
    tops.findLastIndex((top) => top - headerHeight <= offset + HEADER_TOLERANCE),
  );

/** Where each section begins, as far as all above it are measured. */
function getSectionTops(heights: readonly (number | undefined)[]): number[] {
  const tops = [0];
  for (const height of heights) {
    if (height === undefined) break;
    tops.push(tops[tops.length - 1] + height);
  }
  return tops.slice(0, heights.length);
}

/**
 * Keeps in mind where the sections of a scrolled screen begin, which one is looked at and which are near. They follow
 * each other without a gap.
 */
export function useScrollSections(headerHeight: number) {
  const { height } = useWindowDimensions();
  // Where a section stands isn't told again in a browser when only those above it have grown.
  const heights = useRef<(number | undefined)[]>([]).current;
  const offset = useRef(0);
  const [section, setSection] = useState(0);
  const [renderedUpTo, setRenderedUpTo] = useState(0);
  const isOpeningOver = useHasElapsed(LAZY_RENDER_DELAY_MS);

  const updateSections = () => {
    const tops = getSectionTops(heights);
    setSection(findSectionAt(offset.current, tops, headerHeight));
    // Most people look at the top only: until somebody scrolls, no more is drawn than is seen.
    const renderDistance = offset.current > 0 ? 1.5 * height : height - FOOTER_HEIGHT;
    const lastVisibleSection = tops.findLastIndex((top) => top < offset.current + renderDistance);
    setRenderedUpTo((previous) => Math.max(previous, lastVisibleSection));
  };
  return {
    section,
    /** True once the section is, or has been, about to come into sight. */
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
    /** How far to scroll for the section to stand under the header. */
    getSectionOffset: (index: number) =>
      index === 0 ? 0 : (getSectionTops(heights)[index] ?? 0) - headerHeight + 2,
  };
}
