import { closeLayer, type Layer, openLayer } from 'app/components/overlay/layers';
import { createAtom } from 'app/core/atom';
import { keyboardDismiss } from 'app/core/device/keyboard';
import type { ReactNode } from 'react';

const NEXT_SHEET_MS = 1000 / 30;

export interface SheetOptions {
  /** Called when the sheet starts to slide in. Not called if it replaces an open one. */
  afterShow?: () => void;
  /**
   * Shows the content in the middle of the window. It needs its own close button, because taps outside don't close the
   * sheet.
   */
  center?: boolean;
  /** Leaves the back button to the screen below. By default it closes the sheet. */
  ignoreBackKey?: boolean;
}

export interface Sheet {
  id: number;
  content: ReactNode;
  options: SheetOptions;
  layer: Layer;
  /** False if the sheet replaces an open one. It then appears without an animation. */
  shouldSlideIn: boolean;
}

/** Closes the sheet that was opened, and no other one. */
export type CloseSheet = () => void;

export interface SheetState {
  /** Newest first. Only the first one is visible. */
  sheets: readonly Sheet[];
  /** Whether a sheet is open. Also false for a moment after the top sheet has closed, until the one below it returns. */
  isVisible: boolean;
  /** The closed sheet while it is still sliding out. */
  leaving?: Sheet;
}

/** The app's bottom sheet. It can contain several sheets: when the top one closes, the one below comes back. */
function createTopModal() {
  const state = createAtom<SheetState>({ sheets: [], isVisible: false });
  let lastId = 0;

  const set = (next: SheetState) => {
    for (const sheet of state.get().sheets) if (!next.sheets.includes(sheet)) closeLayer(sheet.layer);
    state.set(next);
  };
  const show = (sheets: readonly Sheet[]) => {
    const wasShown = state.get().isVisible;
    set({ sheets, isVisible: true });
    if (!wasShown) sheets[0].options.afterShow?.();
  };
  const showNext = () => {
    if (!state.get().isVisible && state.get().sheets.length > 0) show(state.get().sheets);
  };

  const hide = (callback?: () => void) => {
    if (!state.get().isVisible) return;
    const [leaving, ...sheets] = state.get().sheets;
    set({ sheets, isVisible: false, leaving });
    keyboardDismiss();
    callback?.();
    if (sheets.length > 0) setTimeout(showNext, NEXT_SHEET_MS);
  };
  const close = (sheet: Sheet) => {
    if (state.get().isVisible && state.get().sheets[0] === sheet) hide();
    else set({ ...state.get(), sheets: state.get().sheets.filter((other) => other !== sheet) });
  };

  const open = (content: ReactNode, options: SheetOptions, covered: readonly Sheet[]): CloseSheet => {
    // Close the keyboard, because it would cover the sheet.
    keyboardDismiss();
    lastId += 1;
    const layer = openLayer(() => {
      if (!state.get().isVisible || options.ignoreBackKey) return false;
      hide();
      return true;
    });
    const sheet = { id: lastId, content, options, layer, shouldSlideIn: !state.get().isVisible };
    show([sheet, ...covered]);
    return () => close(sheet);
  };

  return {
    get: state.get,
    subscribe: state.subscribe,
    isHidden: () => !state.get().isVisible,
    /** Shows a sheet and removes all others. */
    showWithContent: (content: ReactNode, options: SheetOptions = {}) => open(content, options, []),
    /** Shows a sheet on top of the current one, which comes back afterwards. */
    showQueue: (content: ReactNode, options: SheetOptions = {}) => open(content, options, state.get().sheets),
    hide,
    close,
    /** Called when the closed sheet has left the screen. */
    finishClosing: () => set({ ...state.get(), leaving: undefined }),
  };
}

export const topModal = createTopModal();
