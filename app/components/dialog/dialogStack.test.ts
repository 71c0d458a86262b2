import { handleBackKey } from 'app/components/overlay/layers';
import { setFailureHandler } from 'app/core/store/failures';
import { dialogStack, showDialog } from './dialogStack';

const renderContent = () => null;
const ids = () => dialogStack.get().map(({ id }) => id);
const latest = () => dialogStack.get()[0];
const press = (name: string, dialog = latest()) => {
  const action = dialog.actions.find((one) => one.name === name);
  if (!action) throw new Error(`no button ${name}`);
  return dialogStack.run(dialog.id, action);
};

const reportError = jest.fn();

beforeEach(() => {
  setFailureHandler(reportError);
  for (const id of ids()) dialogStack.remove(id);
});

test('a notice that opens while a dialog waits for its promise outlives that dialog', async () => {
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
  const waiting = latest();
  const run = press('提交');
  showDialog({ renderContent });
  const notice = latest().id;
  settle(true);
  await run;
  expect(ids()).toEqual([notice]);
  expect(onConfirm).toHaveBeenCalledTimes(1);
  expect(dialogStack.get()).not.toContain(waiting);
});

test('a waiting dialog takes no tap, no back key and no tap beside it; a failure gives it back', async () => {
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

test('a dialog that is left while it waits goes when that is over', async () => {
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
  ['without a handler', undefined, true, [{ name: '好', primary: true }, true]],
  ['true', () => true, true, [expect.anything(), true]],
  ['false', () => false, false, undefined],
  ['a promise of false', async () => false, true, [expect.anything(), false]],
])('a handler that answers %s', async (_, handler, closes, dismissedWith) => {
  const onDismiss = jest.fn();
  showDialog({ renderContent, onDismiss, actions: [{ name: '好', primary: true, handler }] });
  await press('好');
  expect(ids()).toHaveLength(closes ? 0 : 1);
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

test('every handler gets its own copy of the parameters', async () => {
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
