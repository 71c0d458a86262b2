import { setShopId } from 'app/core/http/shopId';
import type { Id } from 'app/core/id';
import { setStore } from 'app/core/storage/store';
import type { Action } from 'app/core/store/action';
import { call } from 'app/core/store/effects';
import { createModel, notBuilt } from 'app/core/store/model';

export interface SystemState {
  'app.pre.word': { value?: { preWord?: string; preWordUrl?: string } };
}

export interface SystemActions {
  'system/appConfig': Action<{ keys?: string[] }>;
  'system/loadStorage': Action;
  /** Makes a partner shop the current one; null for none. */
  'system/saveShopIdToken': Action<{ payload: Id | null }>;
}

export const system = createModel({
  namespace: 'system',
  state: { 'app.pre.word': {} },
  effects: {
    appConfig: notBuilt,
    loadStorage: notBuilt,
    *saveShopIdToken({ payload }) {
      setShopId(payload);
      yield* call(setStore, 'shopIdToken', payload);
    },
  },
});
