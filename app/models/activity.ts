import type { Action } from 'app/core/store/action';
import { createModel, notBuilt } from 'app/core/store/model';

export type ActivityState = Record<never, never>;

export interface ActivityActions {
  'activity/getActivitCount': Action;
}

export const activity = createModel({
  namespace: 'activity',
  state: {},
  effects: {
    getActivitCount: notBuilt,
  },
});
