import type { Agreement, AgreementType } from 'app/domain/agreement';
import { getAgreementsByType } from 'app/services/agreement';

const CACHE_MS = 15_000;

const requests = new Map<AgreementType, Promise<Agreement>>();

/** Loads an agreement. Calls within `CACHE_MS` share the response, unless the request has failed. */
export function loadAgreement(type: AgreementType): Promise<Agreement> {
  const cached = requests.get(type);
  if (cached) return cached;
  const removeFromCache = () => requests.delete(type);
  const request = getAgreementsByType(type).then((agreement) => {
    if (!agreement) throw new Error(`The server has no agreement of type ${type}`);
    return agreement;
  });
  requests.set(type, request);
  request.then(() => setTimeout(removeFromCache, CACHE_MS), removeFromCache);
  return request;
}
