import { closeLayer, type Layer, openLayer } from 'app/components/overlay/layers';
import { createAtom } from 'app/core/atom';
import { reportFailure } from 'app/core/store/failures';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface DialogAction<Params = object> {
  name: string;
  primary?: boolean;
  /** A primary action that takes something away. */
  warning?: boolean;
  /**
   * Return `false` to keep the dialog open. A promise closes it when it resolves, whatever its value; if it rejects, the error
   * is shown and the dialog stays open.
   */
  handler?: (params: Params) => boolean | Promise<unknown>;
  /** Runs after the close, in place of the dialog's `onConfirm` or `onCancel`. */
  afterClose?: () => unknown;
}

export interface DialogOptions<Params = object> {
  /** The body; it closes its dialog by `hide`, and leads elsewhere by `hide(open)`. */
  renderContent: (dialog: { hide: (afterwards?: () => unknown) => void }) => ReactNode;
  actions?: DialogAction<Params>[];
  /** Every handler gets a copy of its own. */
  params?: Params;
  /** Called on every close, before the two below. A tap beside the dialog counts as an action without a name. */
  onDismiss?: (action: DialogAction | undefined, confirmed: boolean) => void;
  onConfirm?: () => unknown;
  onCancel?: () => unknown;
  disableCloseOnMaskClicked?: boolean;
  /** The back key closes the dialog as a tap beside it does; otherwise it does nothing. */
  closeOnBackKey?: boolean;
  wrapperStyle?: StyleProp<ViewStyle>;
  bodyStyle?: StyleProp<ViewStyle>;
}

/** An action whose handler has its parameters. */
interface BoundAction extends DialogAction {
  handler?: () => boolean | Promise<unknown>;
}

export interface DialogRecord extends Omit<DialogOptions, 'params'> {
  id: number;
  actions: BoundAction[];
  layer: Layer;
  /** What a button has begun is under way: until it has ended the dialog takes no tap, and nothing closes it. */
  isLoading: boolean;
  /** Somebody wanted to close it meanwhile. */
  shouldCloseWhenDone?: boolean;
}

const stack = createAtom<readonly DialogRecord[]>([]);
let lastId = 0;

const find = (id: number) => stack.get().find((dialog) => dialog.id === id);
const change = (id: number, changes: Partial<DialogRecord>) =>
  stack.set(stack.get().map((dialog) => (dialog.id === id ? { ...dialog, ...changes } : dialog)));
const copy = <Value>(value: Value): Value => JSON.parse(JSON.stringify(value));

/** Opens a dialog over everything that is shown. The answered handle closes that very dialog, once it waits for nothing. */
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

/** The open dialogs, newest first; only the newest is seen. */
export const dialogStack = {
  get: stack.get,
  subscribe: stack.subscribe,

  /** Takes the dialog away, whatever it waits for. Answers what the owner does after the close. */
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

  /** Closes the dialog; one that waits goes when that is over, however it ended. */
  close(id: number, action?: DialogAction) {
    if (find(id)?.isLoading) change(id, { shouldCloseWhenDone: true });
    else void dialogStack.remove(id, action);
  },

  /** A tap beside the dialog. */
  cancel(id: number) {
    void dialogStack.run(id, { name: '' });
  },

  /** Leaves those that can be left without a choice. */
  closeDismissible() {
    const isDismissible = ({ closeOnBackKey, disableCloseOnMaskClicked }: DialogRecord) =>
      closeOnBackKey || !disableCloseOnMaskClicked;
    for (const { id } of stack.get().filter(isDismissible)) dialogStack.close(id, { name: '' });
  },

  /** A tap on a button. */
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
