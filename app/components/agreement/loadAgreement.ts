import type { Agreement, AgreementType } from 'app/domain/agreement';
import { getAgreementsByType } from 'app/services/agreement';

const CACHE_MS = 15_000;

const requests = new Map<AgreementType, Promise<Agreement>>();

/** The current text of an agreement; asked for again after a short while, or after a failure. */
export function loadAgreement(type: AgreementType): Promise<Agreement> {
  const cached = requests.get(type);
  if (cached) return cached;
  const removeFromCache = () => requests.delete(type);
  const response = getAgreementsByType(type).then((agreement) => {
    if (!agreement) throw new Error(`The mall has no agreement of type ${type}`);
    return agreement;
  });
  requests.set(type, response);
  response.then(() => setTimeout(removeFromCache, CACHE_MS), removeFromCache);
  return response;
}
