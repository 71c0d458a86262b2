import { useCallback, useState } from 'react';
import type { DesignWidgetRecord } from './records';

/** Keeps track of widgets whose height is still unknown. The widgets below them are hidden, to avoid a layout shift. */
export function usePendingWidgets(layout: readonly DesignWidgetRecord[]) {
  const [pendingWidgets, setPendingWidgets] = useState<readonly { key: string }[]>([]);
  /** Hides everything below the widget with this key. Returns a function that shows it again. */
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
    isBelowPending: (index: number) => firstPending >= 0 && index > firstPending,
  };
}
