import type { Agreement, AgreementType } from 'app/records/agreement';
import { getAgreementsByType } from 'app/services/agreement';

const KEPT_MS = 15_000;

const loading = new Map<AgreementType, Promise<Agreement>>();

/** The current text of an agreement; asked for again after a short while, or after a failure. */
export function loadAgreement(type: AgreementType): Promise<Agreement> {
  const known = loading.get(type);
  if (known) return known;
  const forget = () => loading.delete(type);
  const answer = getAgreementsByType(type).then((agreement) => {
    if (!agreement) throw new Error(`The mall has no agreement of type ${type}`);
    return agreement;
  });
  loading.set(type, answer);
  answer.then(() => setTimeout(forget, KEPT_MS), forget);
  return answer;
}
