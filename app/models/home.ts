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
  /** Increases each time the home page regains the focus. */
  freshCount: number;
  /** Increases when the home page must reload its content. */
  forceFreshCount: number;
  /** Whether the last refresh happened because the user returned to the home page. */
  isHomeBack: boolean;
  /** Name and email of the user, if they are an employee. */
  ldapSignage: LdapSignage;
}

export interface HomeActions {
  /** Notifies the home page that the user has opened it. */
  'home/refresh': Action<{ payload?: { homeBack?: boolean } }>;
  /** Makes the home page reload its content. */
  'home/refreshForce': Action;
  'home/querySuccess': Action<{ payload: Partial<HomeState> }>;
  /**
   * Loads the name and email of the user, if they are an employee. With type 2, only if they haven't been loaded yet.
   */
  'home/getLdapSignage': Action<{ payload?: { type?: number } }>;
  /** Resolves to whether the user got the coupon, or to undefined if the server rejected it. */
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
        console.warn('Failed to load the employee data:', (failure as Error).message);
      }
    },

    *receiveCoupon({ payload: { couponId } }) {
      try {
        const response = yield* call(receiveCoupon, couponId);
        Toast.success('领取成功');
        return response;
      } catch (failure) {
        // Other errors are handled globally: guests see the login form, and an unknown outcome has its own message.
        if (!(failure instanceof RequestError && failure.isRejection)) throw failure;
        Toast.fail(getErrorMessage(failure));
      }
    },
  },
  keepOnAccountChange: ['freshCount', 'forceFreshCount', 'isHomeBack'],
});
