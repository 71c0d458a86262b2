import type { Action } from 'app/core/store/action';
import { createModel, notBuilt } from 'app/core/store/model';

export type CardpassState = Record<never, never>;

export interface CardpassActions {
  'cardpass/resetModelState': Action;
  'cardpass/extractVerifyDevice': Action<{ payload: object }>;
}

export const cardpass = createModel({
  namespace: 'cardpass',
  state: {},
  effects: {
    resetModelState: notBuilt,
    extractVerifyDevice: notBuilt,
  },
});
