import { isTrue } from 'app/core/parse';
import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import { createModel, type SagaGenerator } from 'app/core/store/model';
import { withStructuralSharing } from 'app/core/withStructuralSharing';
import type { MemberInfo } from 'app/domain/member';
import { getMemberRewardInfo, getRecommendations, getUserMemberInfo } from 'app/services/member';
import { getAppConfig } from 'app/services/system';

export interface MemberState {
  /** Level and points of the user. Empty until they have loaded, or if member points are disabled. */
  memberInfo: Partial<MemberInfo>;
  /**
   * Error of the last load. It isn't reported globally, because the component that shows the data also shows the error.
   */
  error?: unknown;
  recommendations: unknown[];
}

export interface MemberActions {
  'member/querySuccess': Action<{ payload: Partial<MemberState> }>;
  /** Loads the level and points of the user. Never rejects; see `error`. */
  'member/getUserMemberInfo': Action;
  'member/getRecommendations': Action;
  /**
   * Loads the conditions for rewards. `minPrice` is the order amount in fen from which a new member's first order earns
   * a reward.
   */
  'member/getMemberRewardInfo': Action<Record<never, never>, { minPrice?: number }>;
}

const POINTS_SETTING = 'member.point.enable';

/** Whether member points are enabled. The setting is usually loaded when the app starts; otherwise loads it now. */
function* hasMemberPoints(): SagaGenerator<boolean> {
  const setting = yield* select(({ system }) => system[POINTS_SETTING].value);
  return isTrue(setting ?? (yield* call(getAppConfig, [POINTS_SETTING]))[POINTS_SETTING]?.value);
}

export const member = createModel({
  namespace: 'member',
  state: { memberInfo: {}, recommendations: [] },
  reducers: {
    querySuccess: (state, { payload }) => withStructuralSharing(state, { ...state, ...payload }),
  },
  effects: {
    *getUserMemberInfo() {
      try {
        const memberInfo = (yield* hasMemberPoints()) && (yield* call(getUserMemberInfo));
        yield* put({
          type: 'member/querySuccess',
          payload: { ...(memberInfo && { memberInfo }), error: undefined },
        });
      } catch (failure) {
        yield* put({ type: 'member/querySuccess', payload: { error: failure } });
      }
    },
    *getRecommendations() {
      try {
        const recommendations = yield* call(getRecommendations);
        yield* put({ type: 'member/querySuccess', payload: { recommendations } });
      } catch {
        // The recommendations are optional, so the user needn't know.
      }
    },
    getMemberRewardInfo: () => call(getMemberRewardInfo),
  },
  latest: ['getUserMemberInfo'],
});
