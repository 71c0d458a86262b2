import type { CheckedUser } from 'app/core/http/loginStatus';
import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { createModel, notBuilt } from 'app/core/store/model';

export interface UserState {
  isLogin: boolean;
}

export interface UserActions {
  'user/setTrackShare': Action<{ payload: { shareId?: Id } }>;
  'user/getExpressTop': Action;
  'user/getUserLevel': Action;
  'user/getUnReadMsgNum': Action;
  'user/getUserInfo': Action<{ userId?: Id }>;
  'user/isLogin': Action<{ payload: { accessToken: string } }, { isLogin: boolean; user?: CheckedUser }>;
}

export const user = createModel({
  namespace: 'user',
  state: { isLogin: false },
  effects: {
    setTrackShare: notBuilt,
    getExpressTop: notBuilt,
    getUserLevel: notBuilt,
    getUnReadMsgNum: notBuilt,
    getUserInfo: notBuilt,
    *isLogin() {
      return { isLogin: false };
    },
  },
});
