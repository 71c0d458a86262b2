import { useAppState, useDispatch, useLoading } from 'app/core/store/hooks';
import type { Question } from 'app/core/useAnswer';
import type { MemberInfo } from 'app/records/member';

/** The member's record, as `Answered` draws it. It stays empty for guests, and where the mall has no member points. */
export function useMember(): Question<Partial<MemberInfo>> {
  const { memberInfo: answer, failure } = useAppState(({ member }) => member);
  const isGuest = useAppState(({ user }) => user.visitor === 'guest');
  const isAsking = useLoading('member/getUserMemberInfo');
  const dispatch = useDispatch();
  return {
    answer,
    failure: isGuest ? undefined : failure,
    isAsking,
    askAgain: () => dispatch({ type: 'member/getUserMemberInfo' }),
  };
}
