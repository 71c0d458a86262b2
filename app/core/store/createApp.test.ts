import { RequestError } from 'app/core/http/httpClient';
import { changeAccount } from './account';
import { CancelledError } from './action';
import { createCoveredStore } from './coveredStore';
import { createApp } from './createApp';
import * as effects from './effects';
import { createModel, type Model, type SagaGenerator } from './model';

type AnyAction = { type: string; payload?: unknown };

/** Two models of no particular app, and requests that answer when the test says so. */
function start() {
  const requests: { resolve: (answer: string) => void; reject: (failure: Error) => void }[] = [];
  const request = () => new Promise<string>((resolve, reject) => requests.push({ resolve, reject }));
  const put = effects.put as unknown as (action: AnyAction) => SagaGenerator;
  const putAndWait = effects.putAndWait as unknown as (action: AnyAction) => SagaGenerator<string>;

  function* load({ payload }: AnyAction): SagaGenerator<string> {
    const answer = yield* effects.call(request);
    yield* put({ type: 'shop/success', payload: { [String(payload ?? 'order')]: answer } });
    return answer;
  }
  const shop = createModel({
    namespace: 'shop',
    state: { order: '', region: '' },
    keepOnAccountChange: ['region'],
    reducers: { success: (state: object, { payload }: { payload: object }) => ({ ...state, ...payload }) },
    effects: {
      load,
      search: load,
      submit: load,
      count: load,
      *outer() {
        return yield* putAndWait({ type: 'shop/load' });
      },
      *searchAfterwards() {
        yield* effects.call(request);
        yield* put({ type: 'shop/search' });
      },
      *logIn() {
        yield* changeAccount();
        yield* putAndWait({ type: 'shop/load' });
      },
    },
    latest: ['search'],
    leading: ['submit'],
    retryUntilLoaded: ['count'],
  } as never) as unknown as Model;

  const onError = jest.fn();
  const { store } = createApp({ models: [shop], onError });
  const dispatch = store.dispatch as unknown as (action: AnyAction) => Promise<string>;
  const state = () => store.getState() as unknown as { shop: { order: string; region: string } };
  const isLoading = (effect: string) =>
    (store.getState().loading.effects as Record<string, boolean>)[effect] ?? false;
  return { store, dispatch, requests, onError, state, isLoading };
}

test('a dispatch answers the result of its effect, and loading tells while it runs', async () => {
  const { dispatch, requests, isLoading } = start();
  const answer = dispatch({ type: 'shop/outer' });
  expect([isLoading('shop/outer'), isLoading('shop/load')]).toEqual([true, true]);
  requests[0].resolve('tv');
  expect(await answer).toBe('tv');
  expect([isLoading('shop/outer'), isLoading('shop/load')]).toEqual([false, false]);
});

test('a failure reaches everybody who waits, and the error handler once', async () => {
  const { dispatch, requests, onError, isLoading } = start();
  const answer = dispatch({ type: 'shop/outer' });
  const failure = new Error('refused');
  requests[0].reject(failure);
  await expect(answer).rejects.toBe(failure);
  expect(onError.mock.calls.map(([reported]) => reported)).toEqual([failure]);
  expect(isLoading('shop/outer')).toBe(false);
});

test('the newest search wins, also when the older answer comes last', async () => {
  const { dispatch, requests, onError, state, isLoading } = start();
  const older = dispatch({ type: 'shop/search' });
  const newer = dispatch({ type: 'shop/search' });
  await expect(older).rejects.toBeInstanceOf(CancelledError);
  expect(isLoading('shop/search')).toBe(true);
  requests[1].resolve('fridge');
  await newer;
  requests[0].resolve('tv');
  await Promise.resolve();
  expect(state().shop.order).toBe('fridge');
  expect(onError).not.toHaveBeenCalled();
});

test('a second order while the first is sent is not sent', async () => {
  const { dispatch, requests, onError } = start();
  const first = dispatch({ type: 'shop/submit' });
  await expect(dispatch({ type: 'shop/submit' })).rejects.toBeInstanceOf(CancelledError);
  expect(requests).toHaveLength(1);
  requests[0].resolve('88');
  expect(await first).toBe('88');
  void dispatch({ type: 'shop/submit' });
  expect(requests).toHaveLength(2);
  expect(onError).not.toHaveBeenCalled();
});

test('a lost answer that is to come in the end is asked for again, and only that', async () => {
  jest.useFakeTimers();
  const { dispatch, requests, onError, state } = start();
  const lost = new RequestError('offline', 'GET /api/count');
  const passes = () => jest.advanceTimersByTimeAsync(5 * 60_000);
  const count = () => dispatch({ type: 'shop/count' }).catch(() => {});
  void count();
  requests[0].reject(lost);
  await passes();
  requests[1].reject(new RequestError('still offline', 'GET /api/count'));
  await passes();
  expect(requests).toHaveLength(3);
  requests[2].resolve('3');
  await passes();
  expect(state().shop.order).toBe('3');
  expect(onError.mock.calls.map(([told]) => told)).toEqual([lost]);

  // One that was overtaken by a newer answer is lost for good.
  void count();
  void count();
  requests[4].resolve('4');
  await passes();
  requests[3].reject(new RequestError('offline', 'GET /api/count'));
  await passes();
  expect(requests).toHaveLength(5);

  const refusal = new RequestError('401', 'GET /api/count', { status: 401, text: '', body: undefined });
  void count();
  requests[5].reject(refusal);
  await passes();
  expect(requests).toHaveLength(6);
  expect(onError.mock.calls.map(([told]) => told)).toEqual([lost, refusal]);
  jest.useRealTimers();
});

test('what an account left behind never shows up in the next one', async () => {
  const { dispatch, requests, state } = start();
  await dispatch({ type: 'shop/success', payload: { order: 'of A', region: 'Qingdao', note: 'of A' } });
  const order = dispatch({ type: 'shop/load' });
  const region = dispatch({ type: 'shop/load', payload: 'region' });

  const login = dispatch({ type: 'shop/logIn' });
  expect(state().shop).toEqual({ order: '', region: 'Qingdao' });
  requests[2].resolve('of B');
  await login;
  requests[0].resolve('of A, late');
  requests[1].resolve('Jinan');
  // Whoever waits for it is of the former account too.
  await expect(order).rejects.toBeInstanceOf(CancelledError);
  await expect(region).rejects.toBeInstanceOf(CancelledError);
  expect(state().shop).toEqual({ order: 'of B', region: 'Jinan' });
});

test("what an account's effects ask for late stops nothing that the next one waits for", async () => {
  const { dispatch, requests } = start();
  const former = dispatch({ type: 'shop/searchAfterwards' });
  void dispatch({ type: 'shop/logIn' });
  const search = dispatch({ type: 'shop/search' });
  requests[0].resolve('');
  await expect(former).rejects.toBeInstanceOf(CancelledError);
  requests[2].resolve('fridge');
  expect(await search).toBe('fridge');
});

test('a covered screen rests and catches up when it is seen again', async () => {
  const { store, dispatch } = start();
  const screen = createCoveredStore(store);
  const drawn = jest.fn();
  screen.subscribe(drawn);
  screen.setCovered(true);
  drawn.mockClear();
  await dispatch({ type: 'shop/success', payload: { region: 'Jinan' } });
  expect(drawn).not.toHaveBeenCalled();
  expect(screen.getState()).not.toBe(store.getState());
  screen.setCovered(false);
  expect(drawn).toHaveBeenCalledTimes(1);
  expect(screen.getState()).toBe(store.getState());
});
