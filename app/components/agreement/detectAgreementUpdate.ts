import { getStore, setStore } from 'app/core/storage/deviceStore';
import { AgreementTypeMap } from 'app/domain/agreement';
import { getAgreementsEffectsByTypeList } from 'app/services/agreement';

/** Makes the app ask for consent again if a new version of an agreement has taken effect since the last check. */
export async function detectAgreementUpdate() {
  const effects = await getAgreementsEffectsByTypeList(Object.values(AgreementTypeMap));
  const overdue = effects.map((entry) => entry.take_effect_date).filter((date) => date < Date.now());
  const previousDates = await getStore<number[]>('localOverdueTimes');
  if (previousDates && includesAll(overdue, previousDates)) return;
  // Store the dates last, so that an interrupted check is repeated.
  await setStore('isShowHomeAgreement', false);
  await setStore('isNotFirstLogin', false);
  await setStore('localOverdueTimes', overdue);
}

/**
 * Whether `previousDates` contains all `dates` in the same order. An agreement has no date in `dates` while a newer
 * version isn't in effect yet.
 */
const includesAll = (dates: number[], previousDates: number[]) =>
  dates.length === previousDates.reduce((found, date) => found + Number(date === dates[found]), 0);
