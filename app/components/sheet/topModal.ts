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
  leavesBackKey?: boolean;
}

export interface Sheet {
  id: number;
  content: ReactNode;
  options: SheetOptions;
  layer: Layer;
  /** A sheet that takes the place of another stands there at once. */
  slidesIn: boolean;
}

/** Closes the very sheet that was opened, whatever lies over it by then. */
export type CloseSheet = () => void;

export interface SheetState {
  /** The newest first; it alone is seen. */
  sheets: readonly Sheet[];
  /** False for the moment between a sheet's end and the return of the one that it covered. */
  shown: boolean;
  /** Closed, and still sliding out. */
  leaving?: Sheet;
}

/** The one bottom sheet of the app. A queued sheet that another one covers comes back when that closes. */
function createTopModal() {
  const cell = createAtom<SheetState>({ sheets: [], shown: false });
  let lastId = 0;

  const set = (next: SheetState) => {
    for (const sheet of cell.get().sheets) if (!next.sheets.includes(sheet)) closeLayer(sheet.layer);
    cell.set(next);
  };
  const show = (sheets: readonly Sheet[]) => {
    const wasShown = cell.get().shown;
    set({ sheets, shown: true });
    if (!wasShown) sheets[0].options.afterShow?.();
  };
  const showNext = () => {
    if (!cell.get().shown && cell.get().sheets.length > 0) show(cell.get().sheets);
  };

  const hide = (callback?: () => void) => {
    if (!cell.get().shown) return;
    const [leaving, ...sheets] = cell.get().sheets;
    set({ sheets, shown: false, leaving });
    keyboardDismiss();
    callback?.();
    if (sheets.length > 0) setTimeout(showNext, NEXT_SHEET_MS);
  };
  const close = (sheet: Sheet) => {
    if (cell.get().shown && cell.get().sheets[0] === sheet) hide();
    else set({ ...cell.get(), sheets: cell.get().sheets.filter((other) => other !== sheet) });
  };

  const open = (content: ReactNode, options: SheetOptions, covered: readonly Sheet[]): CloseSheet => {
    // It comes up from where the keyboard is.
    keyboardDismiss();
    lastId += 1;
    const layer = openLayer(() => {
      if (!cell.get().shown || options.leavesBackKey) return false;
      hide();
      return true;
    });
    const sheet = { id: lastId, content, options, layer, slidesIn: !cell.get().shown };
    show([sheet, ...covered]);
    return () => close(sheet);
  };

  return {
    get: cell.get,
    subscribe: cell.subscribe,
    isHidden: () => !cell.get().shown,
    /** Shows the content in place of whatever is shown or queued. */
    showWithContent: (content: ReactNode, options: SheetOptions = {}) => open(content, options, []),
    /** Shows the content over what is shown; that comes back afterwards. */
    showQueue: (content: ReactNode, options: SheetOptions = {}) => open(content, options, cell.get().sheets),
    hide,
    close,
    /** The closed sheet is out of sight and let go. */
    slidOut: () => set({ ...cell.get(), leaving: undefined }),
  };
}

export const topModal = createTopModal();
