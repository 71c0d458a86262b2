import { useRef, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** A section counts as reached a little before its top. */
const REACH = 6;

/** Which section a scrolled screen shows, by where each begins; past the last one the number of sections. */
export const sectionAt = (offset: number, tops: readonly number[], headerHeight: number) =>
  Math.max(
    0,
    tops.findLastIndex((top) => top - headerHeight <= offset + REACH),
  );

/** Keeps in mind where the sections of a scrolled screen begin, and which one is looked at. */
export function useSections(headerHeight: number) {
  const tops = useRef<number[]>([]).current;
  const [section, setSection] = useState(0);
  return {
    section,
    follow: (offset: number) => setSection(sectionAt(offset, tops, headerHeight)),
    placeOf:
      (index: number) =>
      ({ nativeEvent }: LayoutChangeEvent) => {
        tops[index] = nativeEvent.layout.y;
      },
    /** How far to scroll for the section to stand under the header. */
    offsetOf: (index: number) => (index === 0 ? 0 : (tops[index] ?? 0) - headerHeight + 2),
  };
}
