import { closeLayer, type Layer, openLayer } from 'app/components/overlay/layers';
import { createAtom } from 'app/core/atom';
import { reportFailure } from 'app/core/store/failures';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface DialogAction<Params = object> {
  name: string;
  primary?: boolean;
  /** Shows a primary button in red, for actions that remove something. */
  warning?: boolean;
  /**
   * Return `false` to keep the dialog open. A promise closes it when it resolves, whatever its value. If the promise
   * rejects, the user sees the error and the dialog stays open.
   */
  handler?: (params: Params) => boolean | Promise<unknown>;
  /** Called after the dialog has closed, instead of `onConfirm` or `onCancel`. */
  afterClose?: () => unknown;
}

export interface DialogOptions<Params = object> {
  /** Renders the content. It can call `hide` to close the dialog, or `hide(open)` to open something else afterwards. */
  renderContent: (dialog: { hide: (afterwards?: () => unknown) => void }) => ReactNode;
  actions?: DialogAction<Params>[];
  /** Passed to the handlers of the buttons. Each call gets its own copy. */
  params?: Params;
  /**
   * Called whenever the dialog closes, before `onConfirm` or `onCancel`. If the user tapped outside of the dialog,
   * `action` has an empty name.
   */
  onDismiss?: (action: DialogAction | undefined, confirmed: boolean) => void;
  onConfirm?: () => unknown;
  onCancel?: () => unknown;
  /** Ignores taps outside of the dialog. By default they close it. */
  disableCloseOnMaskClicked?: boolean;
  /** Closes the dialog when the user presses the back button. By default that has no effect. */
  closeOnBackKey?: boolean;
  wrapperStyle?: StyleProp<ViewStyle>;
  bodyStyle?: StyleProp<ViewStyle>;
}

/** An action whose handler already has its params. */
interface BoundAction extends DialogAction {
  handler?: () => boolean | Promise<unknown>;
}

export interface DialogRecord extends Omit<DialogOptions, 'params'> {
  id: number;
  actions: BoundAction[];
  layer: Layer;
  /**
   * Whether the handler of a button is still running. Until it has finished, the dialog ignores taps and nothing can
   * close it.
   */
  isLoading: boolean;
  /** Set if something tried to close the dialog while a handler was running. */
  shouldCloseWhenDone?: boolean;
}

const stack = createAtom<readonly DialogRecord[]>([]);
let lastId = 0;

const find = (id: number) => stack.get().find((dialog) => dialog.id === id);
const change = (id: number, changes: Partial<DialogRecord>) =>
  stack.set(stack.get().map((dialog) => (dialog.id === id ? { ...dialog, ...changes } : dialog)));
const copy = <Value>(value: Value): Value => JSON.parse(JSON.stringify(value));

/**
 * Opens a dialog on top of everything else. The returned `close` closes it, or waits until a running handler has
 * finished.
 */
export function showDialog<Params extends object>({
  actions = [],
  params = {} as Params,
  ...options
}: DialogOptions<Params>): { close: () => void } {
  lastId += 1;
  const id = lastId;
  const layer = openLayer(() => {
    if (options.closeOnBackKey) void dialogStack.cancel(id);
    return true;
  });
  const open = actions.map(({ handler, ...action }) => ({
    ...action,
    handler: handler && (() => handler(copy(params))),
  }));
  stack.set([{ ...options, actions: open, id, layer, isLoading: false }, ...stack.get()]);
  return { close: () => void dialogStack.close(id) };
}

/** The open dialogs, newest first. Only the first one is visible. */
export const dialogStack = {
  get: stack.get,
  subscribe: stack.subscribe,

  /**
   * Closes the dialog immediately, even if a handler is running. Returns the result of the callback that is called
   * afterwards.
   */
  remove(id: number, action?: DialogAction, confirmed = false): unknown {
    const dialog = find(id);
    if (!dialog) return undefined;
    closeLayer(dialog.layer);
    stack.set(stack.get().filter((other) => other !== dialog));
    dialog.onDismiss?.(action, confirmed);
    if (!action) return undefined;
    const after = action.afterClose ?? (action.primary ? dialog.onConfirm : dialog.onCancel);
    return after?.();
  },

  /** Closes the dialog. If a handler is running, waits until it has finished, whether it succeeds or not. */
  close(id: number, action?: DialogAction) {
    if (find(id)?.isLoading) change(id, { shouldCloseWhenDone: true });
    else void dialogStack.remove(id, action);
  },

  /** Called when the user taps outside of the dialog or presses the back button. */
  cancel(id: number) {
    void dialogStack.run(id, { name: '' });
  },

  /**
   * Closes all dialogs that the user could close without pressing a button, for example because the login form opens.
   */
  closeDismissible() {
    const isDismissible = ({ closeOnBackKey, disableCloseOnMaskClicked }: DialogRecord) =>
      closeOnBackKey || !disableCloseOnMaskClicked;
    for (const { id } of stack.get().filter(isDismissible)) dialogStack.close(id, { name: '' });
  },

  /** Called when the user presses a button. */
  async run(id: number, action: BoundAction): Promise<unknown> {
    const dialog = find(id);
    if (!dialog || dialog.isLoading) return undefined;
    if (!action.handler) return dialogStack.remove(id, action, action.primary);
    const result = action.handler();
    if (result === false) return undefined;
    if (result === true) return dialogStack.remove(id, action, true);
    change(id, { isLoading: true });
    let confirmed: unknown;
    try {
      confirmed = await result;
    } catch (reason) {
      console.log('error', reason);
      reportFailure(reason);
      return find(id)?.shouldCloseWhenDone ? dialogStack.remove(id) : change(id, { isLoading: false });
    }
    return dialogStack.remove(id, action, typeof confirmed === 'boolean' ? confirmed : true);
  },
};
