import { useIsCovered } from 'app/core/navigation/NavigationContext';
import { useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { useScrollSettled } from '../useScrollSettled';

/** The carousel has stopped if it hasn't moved for this long. */
const SETTLE_MS = 100;

interface PagingOptions {
  count: number;
  /** Width of a page, or its height if `vertical` is set. */
  length: number;
  vertical: boolean;
  /**
   * Whether the first page follows the last one. If so, there is a copy of the last page before the first, and a copy
   * of the first after the last.
   */
  isLooping: boolean;
  /** Milliseconds until the next page is shown automatically. By default never. */
  interval?: number;
  firstPage: number;
}

/**
 * Makes a `ScrollView` stop at whole pages. `position` counts the rendered pages including the copies; `page` is the
 * index of the page shown there.
 */
export function usePaging({ count, length, vertical, isLooping, interval, firstPage }: PagingOptions) {
  const track = useRef<ScrollView>(null);
  const [position, setPosition] = useState(isLooping ? firstPage + 1 : firstPage);
  const [isDragging, setIsDragging] = useState(false);
  const isCovered = useIsCovered();

  // Keep the first value: on phones, changing `contentOffset` moves the pages, even while the user is swiping.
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
    // If the system cancels a touch, the view stops between two pages.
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
