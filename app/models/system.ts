import type { Action } from 'app/core/store/action';
import { createModel, notBuilt } from 'app/core/store/model';

export type SystemState = Record<never, never>;

export interface SystemActions {
  'system/appConfig': Action<{ keys?: string[] }>;
  'system/loadStorage': Action;
}

export const system = createModel({
  namespace: 'system',
  state: {},
  effects: {
    appConfig: notBuilt,
    loadStorage: notBuilt,
  },
});
