import { call, put, runUntilAction } from 'app/core/store/effects';
import type { SagaGenerator } from 'app/core/store/model';

let lastRun = Promise.resolve();

/** Takes the next turn at the prices. The order can't be sent until the last one has ended. */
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

/** A preview waits for nothing: what was changed before it is given up, and what is changed meanwhile waits for it. */
export const runPreview = (run: () => SagaGenerator) => runInTurn(run);

/** Changes run one after the other, so that each builds on the one before. */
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
