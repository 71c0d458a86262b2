import { getStore, setStore } from 'app/core/storage/deviceStore';
import { AgreementTypeMap } from 'app/domain/agreement';
import { getAgreementsEffectsByTypeList } from 'app/services/agreement';

/**
 * Checks whether a new version of an agreement has taken effect since the last check. If so, the app asks for consent
 * again.
 */
export async function detectAgreementUpdate() {
  const agreements = await getAgreementsEffectsByTypeList(Object.values(AgreementTypeMap));
  const effectiveDates = agreements
    .map((entry) => entry.take_effect_date)
    .filter((date) => date < Date.now());
  const previousDates = await getStore<number[]>('localOverdueTimes');
  if (previousDates && includesAll(effectiveDates, previousDates)) return;
  // Store the dates last, so that an interrupted check is repeated.
  await setStore('isShowHomeAgreement', false);
  await setStore('isNotFirstLogin', false);
  await setStore('localOverdueTimes', effectiveDates);
}

/**
 * Whether `previousDates` contains all `dates` in the same order. It can contain more, because an agreement has no date
 * in `dates` while its new version isn't in effect yet.
 */
const includesAll = (dates: number[], previousDates: number[]) =>
  dates.length === previousDates.reduce((found, date) => found + Number(date === dates[found]), 0);
