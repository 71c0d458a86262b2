import { Toast } from 'app/components/overlay/Toast';
import { getErrorMessage } from 'app/core/http/getErrorMessage';
import { RequestError } from 'app/core/http/httpClient';
import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { LdapSignage } from 'app/domain/person';
import { receiveCoupon } from 'app/services/coupons';
import { getLdapSignage } from 'app/services/user';

export interface HomeState {
  /** Rises each time the home page comes back into view. */
  freshCount: number;
  /** Rises when the home page has to be loaded anew. */
  forceFreshCount: number;
  /** The last refresh came from a return to the home page. */
  isHomeBack: boolean;
  /** The sign of the employee behind the account. */
  ldapSignage: LdapSignage;
}

export interface HomeActions {
  'home/refresh': Action<{ payload?: { homeBack?: boolean } }>;
  'home/refreshForce': Action;
  'home/querySuccess': Action<{ payload: Partial<HomeState> }>;
  /** Type 2 is content with a sign that is loaded already. */
  'home/getLdapSignage': Action<{ payload?: { type?: number } }>;
  /** Answers whether the coupon was given; nothing when it can't be had. */
  'home/receiveCoupon': Action<{ payload: { couponId: Id } }, boolean | undefined>;
}

export const home = createModel({
  namespace: 'home',
  state: { freshCount: 0, forceFreshCount: 0, isHomeBack: false, ldapSignage: {} },
  reducers: {
    refresh: (state, { payload }) => ({
      ...state,
      freshCount: state.freshCount + 1,
      isHomeBack: payload?.homeBack ?? false,
    }),
    refreshForce: (state) => ({ ...state, forceFreshCount: state.forceFreshCount + 1 }),
    querySuccess: (state, { payload }) => ({ ...state, ...payload }),
  },
  effects: {
    *getLdapSignage({ payload: { type = 1 } = {} }) {
      const { cn } = yield* select((state) => state.home.ldapSignage);
      if (type === 2 && cn) return;
      try {
        const ldapSignage = yield* call(getLdapSignage);
        yield* put({ type: 'home/querySuccess', payload: { ldapSignage } });
      } catch (failure) {
        console.warn('The sign did not come:', (failure as Error).message);
      }
    },

    *receiveCoupon({ payload: { couponId } }) {
      try {
        const response = yield* call(receiveCoupon, couponId);
        Toast.success('领取成功');
        return response;
      } catch (failure) {
        // A guest logs in, and of what got no answer somebody else tells.
        if (!(failure instanceof RequestError && failure.isRejection)) throw failure;
        Toast.fail(getErrorMessage(failure));
      }
    },
  },
  keepOnAccountChange: ['freshCount', 'forceFreshCount', 'isHomeBack'],
});
