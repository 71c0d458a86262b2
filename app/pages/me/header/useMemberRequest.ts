import type { RequestState } from 'app/core/loading/useRequest';
import { useAppState, useDispatch, useLoading } from 'app/core/store/hooks';
import type { MemberInfo } from 'app/domain/member';

/**
 * Returns the request for the member record, for `AsyncContent`. Its data is empty for guests, and if member points are
 * disabled.
 */
export function useMemberRequest(): RequestState<Partial<MemberInfo>> {
  const { memberInfo, error } = useAppState(({ member }) => member);
  const isGuest = useAppState(({ user }) => user.authStatus === 'guest');
  const isLoading = useLoading('member/getUserMemberInfo');
  const dispatch = useDispatch();
  return {
    data: memberInfo,
    error: isGuest ? undefined : error,
    isLoading,
    refetch: () => dispatch({ type: 'member/getUserMemberInfo' }),
  };
}
