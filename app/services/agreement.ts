import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Agreement, AgreementType } from 'app/domain/agreement';

export const getAgreementsByType = (type: AgreementType) =>
  httpClient.get<Agreement | undefined>(url`/api/quorvel/shop/agreements`).query({ type }).body();

/** Resolves to the date since which the current version of each agreement is valid. */
export const getAgreementsEffectsByTypeList = (types: readonly AgreementType[] = []) =>
  httpClient
    .get<{ take_effect_date: number }[]>(url`/api/quorvel/shop/agreements/effect`)
    .query({ paramsTypes: types.join(',') })
    .list();
