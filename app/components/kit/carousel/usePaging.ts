import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { useScrollSettled } from '../useScrollSettled';

/** A track that stood still for so long has come to rest. */
const REST_MS = 100;

interface Paging {
  count: number;
  /** How much of the track a page takes. */
  length: number;
  vertical: boolean;
  /** The track has no end: a copy of the last page stands before the first, and one of the first after the last. */
  loops: boolean;
  /** The next page comes by itself after this time; never without it. */
  interval?: number;
  firstPage: number;
}

/** Moves a scroll view page by page. A place is where a page or its copy stands on the track. */
export function usePaging({ count, length, vertical, loops, interval, firstPage }: Paging) {
  const track = useRef<ScrollView>(null);
  const [place, setPlace] = useState(loops ? firstPage + 1 : firstPage);
  const [isHeld, setHeld] = useState(false);
  const isCovered = useIsCovered();

  // What changes here later moves the track on a phone, also under a finger.
  const [contentOffset] = useState({ x: vertical ? 0 : place * length, y: vertical ? place * length : 0 });

  const pageAt = (at: number) => (loops ? (at - 1 + count) % count : at);
  const scrollTo = (at: number, animated: boolean) =>
    track.current?.scrollTo({ [vertical ? 'y' : 'x']: at * length, animated });
  const offset = useRef(0);
  const settle = () => {
    const own = pageAt(place) + (loops ? 1 : 0);
    // A finger that the system has taken away leaves the track between two pages.
    const isAskew = Math.abs(offset.current - place * length) > 1;
    if (own === place && !isAskew) return;
    scrollTo(own, own === place);
    setPlace(own);
  };
  const { moved, holdProps } = useScrollSettled(REST_MS, settle, setHeld);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (!length) return;
    offset.current = nativeEvent.contentOffset[vertical ? 'y' : 'x'];
    setPlace(Math.round(offset.current / length));
    moved();
  };

  const hasNext = loops || place < count - 1;
  const moves = interval !== undefined && hasNext && !isHeld && !isCovered;
  useEffect(() => {
    if (!moves) return;
    const timer = setTimeout(() => scrollTo(place + 1, true), interval);
    return () => clearTimeout(timer);
  });

  return {
    place,
    page: pageAt(place),
    pageAt,
    trackProps: {
      ref: track,
      contentOffset,
      onScroll,
      ...holdProps,
      onContentSizeChange: () => scrollTo(place, false),
    },
  };
}
