import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { MemberInfo } from 'app/domain/member';

export const getUserMemberInfo = () =>
  httpClient.get<MemberInfo | undefined>(url`/api/quorvel/member`).body();

export const getRecommendations = () => httpClient.get<unknown[]>(url`/api/quorvel/member/recommend`).list();

/**
 * Loads the conditions for rewards. `minPrice` is the order amount in fen from which a new member's first order earns a
 * reward.
 */
export const getMemberRewardInfo = () =>
  httpClient.get<{ minPrice?: number }>(url`/api/quorvel/member/reward/info`).body();
