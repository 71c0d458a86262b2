import type { StoreKey } from 'app/core/storage/store';
import type { FastifyInstance } from 'fastify';

const PASSWORD = 'Aa123456';
const headers = { 'x-requested-with': 'XMLHttpRequest' };

/** Logs a person in through the app's own calls and answers the session's cookie. */
export async function loginCookie(server: FastifyInstance, mobile: string): Promise<string> {
  const check = await server.inject('/api/user/hasLogin?type=checkUserIsLogin');
  const answer = await server.inject({
    method: 'POST',
    url: '/api/user/login/v2',
    headers: { ...headers, 'x-csrf-token': check.json()._csrf },
    payload: { loginBy: mobile, password: [...btoa(PASSWORD)].reverse().join(''), ed: '1' },
  });
  if (answer.statusCode !== 200) throw new Error(`${mobile} can't log in: ${answer.body}`);
  return String(answer.headers['set-cookie']).split(';')[0];
}

/** What the device of somebody keeps who has agreed to everything. */
export async function acceptedAgreements(
  server: FastifyInstance,
): Promise<Partial<Record<StoreKey, unknown>>> {
  const effects = await server.inject('/api/quorvel/shop/agreements/effect?paramsTypes=3,4,5,6');
  const entries = effects.statusCode === 200 ? effects.json<{ take_effect_date: number }[]>() : [];
  return {
    useNetworkAgree: 'true',
    isShowHomeAgreement: true,
    isNotFirstLogin: true,
    localOverdueTimes: entries.map((entry) => entry.take_effect_date).filter((date) => date < Date.now()),
  };
}
