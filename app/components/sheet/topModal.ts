import { keyboardDismiss } from 'app/core/device/keyboard';
import type { ReactNode } from 'react';

const NEXT_SHEET_MS = 1000 / 30;

export interface SheetOptions {
  /** Called once the sheet has started to slide in; not when content is replaced. */
  afterShow?: () => void;
  /** Centres the content and draws no backdrop: the content offers its own way out. */
  center?: boolean;
}

interface Sheet {
  content: ReactNode;
  options: SheetOptions;
}

export interface SheetState {
  shown: boolean;
  sheet?: Sheet;
}

/** The one bottom sheet of the app. Queued sheets come back, newest first, when the one over them closes. */
function createTopModal() {
  let state: SheetState = { shown: false };
  let queue: Sheet[] = [];
  const listeners = new Set<() => void>();

  const set = (next: SheetState) => {
    state = next;
    for (const listener of [...listeners]) listener();
  };
  const show = (sheet: Sheet) => {
    const wasShown = state.shown;
    set({ shown: true, sheet });
    if (!wasShown) sheet.options.afterShow?.();
  };
  const showNext = () => {
    if (!state.shown && queue.length > 0) show(queue[0]);
  };

  return {
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    isHidden: () => !state.shown,
    /** Shows the content in place of whatever is shown or queued. */
    showWithContent(content: ReactNode, options: SheetOptions = {}) {
      queue = [];
      show({ content, options });
    },
    /** Shows the content over what is shown; that comes back afterwards. */
    showQueue(content: ReactNode, options: SheetOptions = {}) {
      keyboardDismiss();
      const sheet = { content, options };
      queue = [sheet, ...queue];
      show(sheet);
    },
    hide(callback?: () => void) {
      if (!state.shown) return;
      queue = queue.filter((queued) => queued !== state.sheet);
      set({ ...state, shown: false });
      keyboardDismiss();
      callback?.();
      if (queue.length > 0) setTimeout(showNext, NEXT_SHEET_MS);
    },
    /** The content has slid out of sight and is let go. */
    slidOut() {
      if (!state.shown && state.sheet) set({ shown: false });
    },
  };
}

export const topModal = createTopModal();
