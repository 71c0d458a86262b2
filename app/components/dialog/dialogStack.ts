import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface DialogAction<Params> {
  name: string;
  primary?: boolean;
  /** False keeps the dialog open. While a promise is pending the dialog takes no tap; a failure keeps it open. */
  handler?: (params: Params) => boolean | Promise<unknown>;
}

export interface DialogOptions<Params = object> {
  /** The body; it may close its dialog with the given `hide`. */
  renderContent: (dialog: { hide: () => void }) => ReactNode;
  actions?: DialogAction<Params>[];
  /** Every handler gets a copy of its own. */
  params?: Params;
  onDismiss?: (action: DialogAction<Params> | undefined, confirmed: boolean) => void;
  onConfirm?: () => void;
  onCancel?: () => void;
  disableCloseOnMaskClicked?: boolean;
  /** The back key closes the dialog as a tap beside it does; otherwise it does nothing. */
  closeOnBackKey?: boolean;
  wrapperStyle?: StyleProp<ViewStyle>;
  bodyStyle?: StyleProp<ViewStyle>;
}

export interface DialogRecord extends DialogOptions {
  id: number;
  isLoading: boolean;
}

let stack: readonly DialogRecord[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

function set(next: readonly DialogRecord[]) {
  stack = next;
  for (const listener of [...listeners]) listener();
}

const find = (id: number) => stack.find((dialog) => dialog.id === id);
const setLoading = (id: number, isLoading: boolean) =>
  set(stack.map((dialog) => (dialog.id === id ? { ...dialog, isLoading } : dialog)));

/** The open dialogs, newest first; only the newest is seen. */
export const dialogStack = {
  getState: () => stack,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },

  open<Params extends object>(options: DialogOptions<Params>): { close: () => void } {
    lastId += 1;
    const id = lastId;
    set([{ ...(options as unknown as DialogOptions), id, isLoading: false }, ...stack]);
    return { close: () => dialogStack.close(id) };
  },

  close(id: number, action?: DialogAction<object>, confirmed = false) {
    const dialog = find(id);
    if (!dialog) return;
    set(stack.filter((other) => other !== dialog));
    dialog.onDismiss?.(action, confirmed);
    if (action) (action.primary ? dialog.onConfirm : dialog.onCancel)?.();
  },

  /** A tap beside the dialog. */
  cancel(id: number) {
    const dialog = find(id);
    if (!dialog || dialog.isLoading) return;
    dialogStack.close(id, { name: '' });
  },

  async run(id: number, action: DialogAction<object>) {
    const dialog = find(id);
    if (!dialog || dialog.isLoading) return;
    if (!action.handler) return dialogStack.close(id, action, action.primary);
    const answer = action.handler(structuredCopy(dialog.params ?? {}));
    if (answer === false) return;
    if (answer === true) return dialogStack.close(id, action, true);
    setLoading(id, true);
    try {
      const confirmed = await answer;
      dialogStack.close(id, action, typeof confirmed === 'boolean' ? confirmed : true);
    } catch (reason) {
      console.log('error', reason);
      setLoading(id, false);
    }
  },

  /** Answers whether a dialog is open: then the back key is its business. */
  handleBackKey(): boolean {
    const newest = stack[0];
    if (newest?.closeOnBackKey) dialogStack.cancel(newest.id);
    return newest !== undefined;
  },
};

const structuredCopy = <Value>(value: Value): Value => JSON.parse(JSON.stringify(value));
