import type { Action } from 'app/core/store/action';
import { createModel, notBuilt } from 'app/core/store/model';

export type PreorderState = Record<never, never>;

export interface PreorderActions {
  'preorder/resetAllState': Action;
  'preorder/getPreOrder': Action<{ routeParams: object }>;
  'preorder/syncGifts': Action;
  'preorder/getFinnalPayPromotions': Action<{ routeParams: object }>;
}

export const preorder = createModel({
  namespace: 'preorder',
  state: {},
  effects: {
    resetAllState: notBuilt,
    getPreOrder: notBuilt,
    syncGifts: notBuilt,
    getFinnalPayPromotions: notBuilt,
  },
});
