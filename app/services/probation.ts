import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { PageQuery, Paging } from 'app/domain/paging';
import type { Probation, ProbationReport, ProbationRule } from 'app/domain/probation';

export const getProbationItemList = (query: PageQuery) =>
  httpClient.get<Paging<Probation>>(url`/api/quorvel/customer/probation/paging`).query(query).page();

export const getMyProbationList = (query: PageQuery & { type: number }) =>
  httpClient
    .get<Paging<Probation>>(url`/api/quorvel/customer/probationApplies/selfApplies`)
    .query(query)
    .page();

/** Don't correct "probatioReports": the server's path has this typo. */
export const getProbationReportList = (query: PageQuery) =>
  httpClient
    .get<Paging<ProbationReport>>(url`/api/quorvel/customer/probatioReports/paging`)
    .query(query)
    .page();

export const getProbationReportDetail = (id: Id) =>
  httpClient.get<ProbationReport>(url`/api/quorvel/customer/probatioReports/${id}`).body();

/** Description of the product trial as HTML. */
export const getProbationItemBaseInfo = (id: Id) =>
  httpClient
    .get(url`/api/quorvel/customer/probation/detailHtml`)
    .query({ id, type: 2 })
    .then(({ body }) => body);

export const getProbationItemDetailInfo = (id: Id) =>
  httpClient.get<Probation>(url`/api/quorvel/customer/probation/detail/${id}`).body();

export const applyProbation = (application: object) =>
  httpClient.post(url`/api/quorvel/customer/probationApplies/create`).send(application).succeeded();

export const getProbationRule = () =>
  httpClient.get<ProbationRule | undefined>(url`/api/quorvel/customer/probationRule/getRule`).body();
