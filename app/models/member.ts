import type { Action } from 'app/core/store/action';
import { createModel, notBuilt } from 'app/core/store/model';

export type MemberState = Record<never, never>;

export interface MemberActions {
  'member/getUserMemberInfo': Action;
}

export const member = createModel({
  namespace: 'member',
  state: {},
  effects: {
    getUserMemberInfo: notBuilt,
  },
});
