import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type {
  ExchangeCertificate,
  ExchangeGrade,
  GiftOrder,
  IntegralExchangeGroup,
  PointsOrder,
} from 'app/domain/exchange';
import type { PageQuery, Paging } from 'app/domain/paging';

/** The gift zones with their gifts; all of them without an id. */
export const getGradeList = ({ gradeId = '' }: { gradeId?: Id } = {}) =>
  httpClient.get<ExchangeGrade[]>(url`/api/quorvel/exchange/items/grade/list`).query({ gradeId }).list();

export const getOrdersData = (page: PageQuery) =>
  httpClient.get<Paging<GiftOrder>>(url`/api/quorvel/exchange/orders/paging/shipment`).query(page).page();

export const getCertificatesData = (page: PageQuery) =>
  httpClient
    .get<Paging<ExchangeCertificate>>(url`/api/quorvel/exchange/certificates/paging/user`)
    .query(page)
    .page();

/** Claims the certificate that a code stands for; the answer says so in words. */
export const getExchangeCode = (code: string) =>
  httpClient
    .post<{ message?: string } | undefined>(url`/api/quorvel/exchange/certificates/code`)
    .type('form')
    .send({ code })
    .body();

export const getIntegralExchangeItems = () =>
  httpClient.get<IntegralExchangeGroup[]>(url`/api/quorvel/exchange/integral/items/step_list`).list();

export const getIntegralExchangeRecords = (page: PageQuery) =>
  httpClient
    .get<Paging<PointsOrder>>(url`/api/quorvel/exchange/orders/integral/paging/shipment`)
    .query(page)
    .page();

/** The code of something that comes without a parcel. */
export const getVirtualCode = (orderId: Id) =>
  httpClient
    .get<{ redeemCode: string }>(url`/api/quorvel/virtual/exchange/stocks/findByOrderId`)
    .query({ orderId })
    .body();
