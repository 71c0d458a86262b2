import { handleBackKey } from 'app/components/overlay/layers';
import { setFailureHandler } from 'app/core/store/failures';
import { dialogStack, showDialog } from './dialogStack';

const renderContent = () => null;
const ids = () => dialogStack.get().map(({ id }) => id);
const latest = () => dialogStack.get()[0];
const press = (name: string, dialog = latest()) => {
  const action = dialog.actions.find((one) => one.name === name);
  if (!action) throw new Error(`The dialog has no button "${name}"`);
  return dialogStack.run(dialog.id, action);
};

const reportError = jest.fn();

beforeEach(() => {
  setFailureHandler(reportError);
  for (const id of ids()) dialogStack.remove(id);
});

test('a dialog that opens while another one is busy stays open when that one closes', async () => {
  let settle = (_: boolean) => {};
  const onConfirm = jest.fn();
  showDialog({
    renderContent,
    onConfirm,
    actions: [
      {
        name: '提交',
        primary: true,
        handler: () =>
          new Promise((resolve) => {
            settle = resolve;
          }),
      },
    ],
  });
  const busyDialog = latest();
  const run = press('提交');
  showDialog({ renderContent });
  const notice = latest().id;
  settle(true);
  await run;
  expect(ids()).toEqual([notice]);
  expect(onConfirm).toHaveBeenCalledTimes(1);
  expect(dialogStack.get()).not.toContain(busyDialog);
});

test('a busy dialog ignores taps and the back button, and works again if its handler fails', async () => {
  let fail = (_: Error) => {};
  const handler = jest.fn(
    () =>
      new Promise((_, reject) => {
        fail = reject;
      }),
  );
  jest.spyOn(console, 'log').mockImplementation();
  showDialog({ renderContent, closeOnBackKey: true, actions: [{ name: '取消' }, { name: '提交', handler }] });
  const run = press('提交');
  void press('提交');
  void press('取消');
  dialogStack.cancel(latest().id);
  expect(handleBackKey()).toBe(true);
  expect(ids()).toHaveLength(1);
  expect(handler).toHaveBeenCalledTimes(1);
  fail(new Error('refused'));
  await run;
  expect(latest().isLoading).toBe(false);
  await press('取消');
  expect(ids()).toEqual([]);
});

test('a busy dialog that should close does so when its handler has finished', async () => {
  let fail = (_: Error) => {};
  jest.spyOn(console, 'log').mockImplementation();
  const handler = () =>
    new Promise((_, reject) => {
      fail = reject;
    });
  const dialog = showDialog({ renderContent, closeOnBackKey: true, actions: [{ name: '提交', handler }] });
  const run = press('提交');
  dialog.close();
  dialogStack.closeDismissible();
  expect(ids()).toHaveLength(1);
  fail(new Error('refused'));
  await run;
  expect(ids()).toEqual([]);
});

test.each([
  ['closes if a button has no handler', undefined, true, [{ name: '好', primary: true }, true]],
  ['closes if the handler returns true', () => true, true, [expect.anything(), true]],
  ['stays open if the handler returns false', () => false, false, undefined],
  [
    'closes as not confirmed if the handler resolves to false',
    async () => false,
    true,
    [expect.anything(), false],
  ],
])('a dialog %s', async (_, handler, shouldClose, dismissedWith) => {
  const onDismiss = jest.fn();
  showDialog({ renderContent, onDismiss, actions: [{ name: '好', primary: true, handler }] });
  await press('好');
  expect(ids()).toHaveLength(shouldClose ? 0 : 1);
  if (dismissedWith) expect(onDismiss).toHaveBeenCalledWith(...dismissedWith);
});

test('a dialog reports the error of its handler and stays open', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  const error = new Error('No network');
  showDialog({ renderContent, actions: [{ name: '提交', handler: () => Promise.reject(error) }] });
  await press('提交');
  expect(reportError).toHaveBeenCalledWith(error);
  expect(ids()).toHaveLength(1);
});

test('each call of a handler gets its own copy of the params', async () => {
  const seen: number[] = [];
  const handler = (params: { tries: number }) => {
    params.tries += 1;
    seen.push(params.tries);
    return false;
  };
  showDialog({ renderContent, params: { tries: 0 }, actions: [{ name: '再试', handler }] });
  await press('再试');
  await press('再试');
  expect(seen).toEqual([1, 1]);
});
