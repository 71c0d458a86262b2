import { useCallback, useState } from 'react';
import type { DesignWidgetRecord } from './records';

/** Widgets that are still to find their height hold those below them. */
export function usePendingWidgets(layout: readonly DesignWidgetRecord[]) {
  const [pendingWidgets, setPendingWidgets] = useState<readonly { key: string }[]>([]);
  /** Holds what stands below the widget of that key. Answers a function that lets it go. */
  const markHeightPending = useCallback((key: string) => {
    const pendingWidget = { key };
    setPendingWidgets((previous) => [...previous, pendingWidget]);
    return () => setPendingWidgets((previous) => previous.filter((other) => other !== pendingWidget));
  }, []);
  const firstPending = pendingWidgets.length
    ? layout.findIndex(({ key }) => pendingWidgets.some((pendingWidget) => pendingWidget.key === key))
    : -1;
  return {
    markHeightPending,
    isBelowPending: (position: number) => firstPending >= 0 && position > firstPending,
  };
}
