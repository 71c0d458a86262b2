import { call, put, runUnless } from 'app/core/store/effects';
import type { EffectRun } from 'app/core/store/model';

let last = Promise.resolve();

/**
 * Runs changes of the order one after the other, so that each builds on the one before. The order can't be sent until
 * the last has ended. A new preview discards them all.
 */
export function* inTurn(change: () => EffectRun): EffectRun {
  const before = last;
  let end = () => {};
  const own = new Promise<void>((resolve) => {
    end = resolve;
  });
  last = own;
  const isLast = () => last === own;
  const setBusy = (buttonLoading: boolean) => put({ type: 'preorder/setButtonStatus', buttonLoading });

  yield* setBusy(true);
  let isDiscarded = false;
  try {
    const isDone = yield* runUnless(
      function* () {
        yield* call(() => before);
        yield* change();
      },
      'preorder/getPreOrder',
      'preorder/resetAllState',
    );
    isDiscarded = !isDone;
  } finally {
    end();
    if (isLast() && !isDiscarded) yield* setBusy(false);
  }
}
