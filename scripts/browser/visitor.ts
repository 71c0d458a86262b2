import type { BrowserContext } from '@playwright/test';
import type { StoreKey } from 'app/core/storage/store';
import type { Mall } from './openMall';

const PASSWORD = 'Aa123456';

/** Logs the browser in as the app does; its cookie is there before the app starts. */
export async function logIn(context: BrowserContext, { address }: Mall, mobile: string, password = PASSWORD) {
  const check = await context.request.get(`${address}/api/user/hasLogin?type=checkUserIsLogin`);
  const { _csrf } = await check.json();
  const answer = await context.request.post(`${address}/api/user/login/v2`, {
    headers: { 'x-requested-with': 'XMLHttpRequest', 'x-csrf-token': _csrf },
    data: { loginBy: mobile, password: [...btoa(password)].reverse().join(''), ed: '1' },
  });
  if (!answer.ok()) throw new Error(`${mobile} can't log in: ${await answer.text()}`);
}

/** Answers the consent dialogs beforehand, as somebody who has used the app before. */
export async function acceptAgreements(context: BrowserContext, { server }: Mall) {
  const effects = await server.inject('/api/quorvel/shop/agreements/effect?paramsTypes=3,4,5,6');
  const dates = effects.statusCode === 200 ? effects.json<{ take_effect_date: number }[]>() : [];
  const stored: Partial<Record<StoreKey, unknown>> = {
    useNetworkAgree: 'true',
    isShowHomeAgreement: true,
    isNotFirstLogin: true,
    localOverdueTimes: dates.map((entry) => entry.take_effect_date).filter((date) => date < Date.now()),
  };
  await context.addInitScript((values) => {
    for (const [key, value] of Object.entries(values)) {
      if (localStorage.getItem(key) === null) localStorage.setItem(key, JSON.stringify(value));
    }
  }, stored);
}
