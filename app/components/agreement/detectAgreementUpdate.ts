import { getStore, setStore } from 'app/core/storage/deviceStore';
import { AgreementTypeMap } from 'app/domain/agreement';
import { getAgreementsEffectsByTypeList } from 'app/services/agreement';

/** Has the consent asked for again when an agreement has taken effect since the last check. */
export async function detectAgreementUpdate() {
  const effects = await getAgreementsEffectsByTypeList(Object.values(AgreementTypeMap));
  const overdue = effects.map((entry) => entry.take_effect_date).filter((date) => date < Date.now());
  const previousDates = await getStore<number[]>('localOverdueTimes');
  if (previousDates && includesAll(overdue, previousDates)) return;
  // The dates come last: a check that was cut off is made again.
  await setStore('isShowHomeAgreement', false);
  await setStore('isNotFirstLogin', false);
  await setStore('localOverdueTimes', overdue);
}

/** All of them stand among the known ones, in that order. One is missing while a newer version is yet to take effect. */
const includesAll = (dates: number[], previousDates: number[]) =>
  dates.length === previousDates.reduce((found, date) => found + Number(date === dates[found]), 0);
