import { closeLayer, type Layer, openLayer } from 'app/components/overlay/layers';
import { createAtom } from 'app/core/atom';
import { keyboardDismiss } from 'app/core/device/keyboard';
import type { ReactNode } from 'react';

const NEXT_SHEET_MS = 1000 / 30;

export interface SheetOptions {
  /** Called once the sheet has started to slide in; not when it takes the place of another. */
  afterShow?: () => void;
  /** Centres the content and draws no backdrop: the content offers its own way out. */
  center?: boolean;
  /** The back key stays with the screen below; otherwise it closes the sheet. */
  ignoreBackKey?: boolean;
}

export interface Sheet {
  id: number;
  content: ReactNode;
  options: SheetOptions;
  layer: Layer;
  /** A sheet that takes the place of another stands there at once. */
  shouldSlideIn: boolean;
}

/** Closes the very sheet that was opened, whatever lies over it by then. */
export type CloseSheet = () => void;

export interface SheetState {
  /** The newest first; it alone is seen. */
  sheets: readonly Sheet[];
  /** False for the moment between a sheet's end and the return of the one that it covered. */
  isVisible: boolean;
  /** Closed, and still sliding out. */
  leaving?: Sheet;
}

/** The one bottom sheet of the app. A queued sheet that another one covers comes back when that closes. */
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
    // It comes up from where the keyboard is.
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
    /** Shows the content in place of whatever is shown or queued. */
    showWithContent: (content: ReactNode, options: SheetOptions = {}) => open(content, options, []),
    /** Shows the content over what is shown; that comes back afterwards. */
    showQueue: (content: ReactNode, options: SheetOptions = {}) => open(content, options, state.get().sheets),
    hide,
    close,
    /** The closed sheet is out of sight and let go. */
    finishClosing: () => set({ ...state.get(), leaving: undefined }),
  };
}

export const topModal = createTopModal();
