import { RequestError } from 'app/core/http/httpClient';
import { CancelledError, type Dispatch } from './action';
import { createApp } from './createApp';
import { bindDispatchToAccount, changeAccount } from './effectOrigin';
import * as effects from './effects';
import { createModel, type Model, type SagaGenerator } from './model';
import { createScreenStore } from './screenStore';

type AnyAction = { type: string; payload?: unknown };

/**
 * Creates an app with one model, whose effects wait for the requests in `requests`. The test resolves or rejects them.
 */
function start() {
  const requests: { resolve: (response: string) => void; reject: (failure: Error) => void }[] = [];
  const request = () => new Promise<string>((resolve, reject) => requests.push({ resolve, reject }));
  const put = effects.put as unknown as (action: AnyAction) => SagaGenerator;
  const putAndWait = effects.putAndWait as unknown as (action: AnyAction) => SagaGenerator<string>;

  function* load({ payload }: AnyAction): SagaGenerator<string> {
    const response = yield* effects.call(request);
    yield* put({ type: 'shop/success', payload: { [String(payload ?? 'order')]: response } });
    return response;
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
      quote: load,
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
    latest: ['search', 'quote'],
    leading: ['submit'],
    retryUntilLoaded: ['count', 'quote'],
  } as never) as unknown as Model;

  const onError = jest.fn();
  const { store } = createApp({ models: [shop], onError });
  const dispatch = store.dispatch as unknown as (action: AnyAction) => Promise<string>;
  const state = () => store.getState() as unknown as { shop: { order: string; region: string } };
  const isLoading = (effect: string) =>
    (store.getState().loading.effects as Record<string, boolean>)[effect] ?? false;
  return { store, dispatch, requests, onError, state, isLoading };
}

test("dispatch resolves to the effect's result, and loading is true while the effect runs", async () => {
  const { dispatch, requests, isLoading } = start();
  const result = dispatch({ type: 'shop/outer' });
  expect([isLoading('shop/outer'), isLoading('shop/load')]).toEqual([true, true]);
  requests[0].resolve('tv');
  expect(await result).toBe('tv');
  expect([isLoading('shop/outer'), isLoading('shop/load')]).toEqual([false, false]);
});

test("if an effect fails, every caller's promise rejects, but onError is called only once", async () => {
  const { dispatch, requests, onError, isLoading } = start();
  const result = dispatch({ type: 'shop/outer' });
  const failure = new Error('rejected');
  requests[0].reject(failure);
  await expect(result).rejects.toBe(failure);
  expect(onError.mock.calls.map(([reported]) => reported)).toEqual([failure]);
  expect(isLoading('shop/outer')).toBe(false);
});

test('a newer call of an effect in latest cancels the earlier one, even if the earlier response arrives last', async () => {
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

test('an effect in leading ignores further calls while the first one is running', async () => {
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

describe('retryUntilLoaded', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());
  const waitFiveMinutes = () => jest.advanceTimersByTimeAsync(5 * 60_000);
  const offline = () => new RequestError('offline', 'GET /api/count');

  test('retries an effect until its response arrives, and reports only the first error', async () => {
    const { dispatch, requests, onError, state } = start();
    const firstError = offline();
    void dispatch({ type: 'shop/count' });
    requests[0].reject(firstError);
    await waitFiveMinutes();
    requests[1].reject(offline());
    await waitFiveMinutes();
    expect(requests).toHaveLength(3);
    requests[2].resolve('3');
    await waitFiveMinutes();
    expect(requests).toHaveLength(3);
    expect(state().shop.order).toBe('3');
    expect(onError.mock.calls.map(([error]) => error)).toEqual([firstError]);
  });

  test("doesn't retry a failed call if a newer one has succeeded", async () => {
    const { dispatch, requests, onError } = start();
    void dispatch({ type: 'shop/count' });
    void dispatch({ type: 'shop/count' });
    requests[1].resolve('4');
    await waitFiveMinutes();
    requests[0].reject(offline());
    await waitFiveMinutes();
    expect(requests).toHaveLength(2);
    expect(onError).not.toHaveBeenCalled();
  });

  test("a retry doesn't cancel a newer call of an effect in latest", async () => {
    const { dispatch, requests, state } = start();
    void dispatch({ type: 'shop/quote', payload: 'region' });
    requests[0].reject(offline());
    await jest.advanceTimersByTimeAsync(1000);
    const newer = dispatch({ type: 'shop/quote' });
    await waitFiveMinutes();
    expect(requests).toHaveLength(2);
    requests[1].resolve('8');
    await newer;
    expect(state().shop).toEqual({ order: '8', region: '' });
  });

  test("doesn't retry a request that the server has rejected", async () => {
    const { dispatch, requests, onError } = start();
    const rejection = new RequestError('401', 'GET /api/count', { status: 401, text: '', body: undefined });
    void dispatch({ type: 'shop/count' });
    requests[0].reject(rejection);
    await waitFiveMinutes();
    expect(requests).toHaveLength(1);
    expect(onError.mock.calls.map(([error]) => error)).toEqual([rejection]);
  });
});

test("a late response for the previous account doesn't change the data of the next one", async () => {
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
  // The components that have dispatched these actions belong to the previous account, so they get no result.
  await expect(order).rejects.toBeInstanceOf(CancelledError);
  await expect(region).rejects.toBeInstanceOf(CancelledError);
  expect(state().shop).toEqual({ order: 'of B', region: 'Jinan' });
});

test("a late action of the previous account doesn't cancel an effect of the next one", async () => {
  const { dispatch, requests } = start();
  const previous = dispatch({ type: 'shop/searchAfterwards' });
  void dispatch({ type: 'shop/logIn' });
  const search = dispatch({ type: 'shop/search' });
  requests[0].resolve('');
  await expect(previous).rejects.toBeInstanceOf(CancelledError);
  requests[2].resolve('fridge');
  expect(await search).toBe('fridge');
});

test('an effect or a component of the previous account sends no request for the next one', async () => {
  const { dispatch, requests } = start();
  const dispatchOfScreen = bindDispatchToAccount(
    dispatch as unknown as Dispatch,
  ) as unknown as typeof dispatch;
  void dispatch({ type: 'shop/searchAfterwards' });
  void dispatch({ type: 'shop/logIn' });
  requests[0].resolve('');
  await expect(dispatchOfScreen({ type: 'shop/submit' })).rejects.toBeInstanceOf(CancelledError);
  // One request was sent before the login, and one by the login itself.
  expect(requests).toHaveLength(2);
});

test("a covered screen doesn't re-render until it is visible again", async () => {
  const { store, dispatch } = start();
  const screen = createScreenStore(store);
  const listener = jest.fn();
  screen.subscribe(listener);
  screen.setFrozen(true);
  listener.mockClear();
  await dispatch({ type: 'shop/success', payload: { region: 'Jinan' } });
  expect(listener).not.toHaveBeenCalled();
  expect(screen.getState()).not.toBe(store.getState());
  screen.setFrozen(false);
  expect(listener).toHaveBeenCalledTimes(1);
  expect(screen.getState()).toBe(store.getState());
});
