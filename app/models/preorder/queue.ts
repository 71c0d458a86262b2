import { call, put, runUntilAction } from 'app/core/store/effects';
import type { SagaGenerator } from 'app/core/store/model';

let lastRun = Promise.resolve();

/**
 * Runs a change to the prices. The order can't be submitted until the last change has ended. `run` gets a promise that
 * resolves when the previous change has ended.
 */
function* runInTurn(run: (before: Promise<void>) => SagaGenerator): SagaGenerator {
  const before = lastRun;
  let end = () => {};
  const currentRun = new Promise<void>((resolve) => {
    end = resolve;
  });
  lastRun = currentRun;
  const setBusy = (buttonLoading: boolean) => put({ type: 'preorder/setValue', payload: { buttonLoading } });
  yield* setBusy(true);
  try {
    yield* run(before);
  } finally {
    end();
    if (lastRun === currentRun) yield* setBusy(false);
  }
}

/** Runs a new preview immediately. Changes that are still running are cancelled, and later ones wait for it. */
export const runPreview = (run: () => SagaGenerator) => runInTurn(run);

/** Runs changes one after the other, because each one builds on the prices of the previous one. */
export const queueChange = (run: () => SagaGenerator) =>
  runInTurn(function* (before) {
    yield* runUntilAction(
      function* () {
        yield* call(() => before);
        yield* run();
      },
      'preorder/getPreOrder',
      'preorder/resetAllState',
    );
  });
