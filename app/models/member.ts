import { isTrue } from 'app/core/parse';
import type { Action } from 'app/core/store/action';
import { call, put, select } from 'app/core/store/effects';
import { createModel, type SagaGenerator } from 'app/core/store/model';
import { withStructuralSharing } from 'app/core/withStructuralSharing';
import type { MemberInfo } from 'app/domain/member';
import { getMemberRewardInfo, getRecommendations, getUserMemberInfo } from 'app/services/member';
import { getAppConfig } from 'app/services/system';

export interface MemberState {
  /** Empty while nothing is loaded, and when the mall has no member points. */
  memberInfo: Partial<MemberInfo>;
  /** Why it couldn't be loaded. No message tells of it: whoever shows the record does. */
  error?: unknown;
  recommendations: unknown[];
}

export interface MemberActions {
  'member/querySuccess': Action<{ payload: Partial<MemberState> }>;
  /** Never fails. */
  'member/getUserMemberInfo': Action;
  'member/getRecommendations': Action;
  /** What a new member has to spend first, in fen, to bring a reward. */
  'member/getMemberRewardInfo': Action<Record<never, never>, { minPrice?: number }>;
}

const POINTS_SETTING = 'member.point.enable';

/** The mall may have no member points. Its settings come with the start of the app, or are still to be had. */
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
        // Nobody waits for them.
      }
    },
    getMemberRewardInfo: () => call(getMemberRewardInfo),
  },
  latest: ['getUserMemberInfo'],
});
