import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { useScrollSettled } from '../useScrollSettled';

/** A track that stood still for so long has come to rest. */
const SETTLE_MS = 100;

interface PagingOptions {
  count: number;
  /** How much of the track a page takes. */
  length: number;
  vertical: boolean;
  /** The track has no end: a copy of the last page stands before the first, and one of the first after the last. */
  isLooping: boolean;
  /** The next page comes by itself after this time; never without it. */
  interval?: number;
  firstPage: number;
}

/** Moves a scroll view page by page. A place is where a page or its copy stands on the track. */
export function usePaging({ count, length, vertical, isLooping, interval, firstPage }: PagingOptions) {
  const track = useRef<ScrollView>(null);
  const [position, setPosition] = useState(isLooping ? firstPage + 1 : firstPage);
  const [isDragging, setIsDragging] = useState(false);
  const isCovered = useIsCovered();

  // What changes here later moves the track on a phone, also under a finger.
  const [contentOffset] = useState({
    x: vertical ? 0 : position * length,
    y: vertical ? position * length : 0,
  });

  const pageAt = (at: number) => (isLooping ? (at - 1 + count) % count : at);
  const scrollTo = (at: number, animated: boolean) =>
    track.current?.scrollTo({ [vertical ? 'y' : 'x']: at * length, animated });
  const offset = useRef(0);
  const snapToPage = () => {
    const targetPosition = pageAt(position) + (isLooping ? 1 : 0);
    // A finger that the system has taken away leaves the track between two pages.
    const isBetweenPages = Math.abs(offset.current - position * length) > 1;
    if (targetPosition === position && !isBetweenPages) return;
    scrollTo(targetPosition, targetPosition === position);
    setPosition(targetPosition);
  };
  const { reportScroll, dragHandlers } = useScrollSettled(SETTLE_MS, snapToPage, setIsDragging);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (!length) return;
    offset.current = nativeEvent.contentOffset[vertical ? 'y' : 'x'];
    setPosition(Math.round(offset.current / length));
    reportScroll();
  };

  const hasNext = isLooping || position < count - 1;
  const isPlaying = interval !== undefined && hasNext && !isDragging && !isCovered;
  useEffect(() => {
    if (!isPlaying) return;
    const timer = setTimeout(() => scrollTo(position + 1, true), interval);
    return () => clearTimeout(timer);
  });

  return {
    position,
    page: pageAt(position),
    pageAt,
    trackProps: {
      ref: track,
      contentOffset,
      onScroll,
      ...dragHandlers,
      onContentSizeChange: () => scrollTo(position, false),
    },
  };
}
