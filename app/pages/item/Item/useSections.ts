import { useHasElapsed } from 'app/core/useHasElapsed';
import { useRef, useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions } from 'react-native';

/** A section counts as shown a little before its top is under the header. */
const REACH = 6;
/** The opening comes first; what lies further down is drawn after it. */
const OPENING_MS = 300;

const FOOTER_HEIGHT = 50;

/** Which section a scrolled screen shows, by where each begins; past the last one the number of sections. */
export const sectionAt = (offset: number, tops: readonly number[], headerHeight: number) =>
  Math.max(
    0,
    tops.findLastIndex((top) => top - headerHeight <= offset + REACH),
  );

/** Where each section begins, as far as all above it are measured. */
function topsOf(heights: readonly (number | undefined)[]): number[] {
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
export function useSections(headerHeight: number) {
  const { height } = useWindowDimensions();
  // Where a section stands isn't told again in a browser when only those above it have grown.
  const heights = useRef<(number | undefined)[]>([]).current;
  const offset = useRef(0);
  const [section, setSection] = useState(0);
  const [nearest, setNearest] = useState(0);
  const hasOpened = useHasElapsed(OPENING_MS);

  const look = () => {
    const tops = topsOf(heights);
    setSection(sectionAt(offset.current, tops, headerHeight));
    // Most people look at the top only: until somebody scrolls, no more is drawn than is seen.
    const ahead = offset.current > 0 ? 1.5 * height : height - FOOTER_HEIGHT;
    const near = tops.findLastIndex((top) => top < offset.current + ahead);
    setNearest((before) => Math.max(before, near));
  };
  return {
    section,
    /** True once the section is, or has been, about to come into sight. */
    isNear: (index: number) => hasOpened && index <= nearest,
    follow(next: number) {
      offset.current = next;
      look();
    },
    measure:
      (index: number) =>
      ({ nativeEvent }: LayoutChangeEvent) => {
        heights[index] = nativeEvent.layout.height;
        look();
      },
    /** How far to scroll for the section to stand under the header. */
    offsetOf: (index: number) => (index === 0 ? 0 : (topsOf(heights)[index] ?? 0) - headerHeight + 2),
  };
}
