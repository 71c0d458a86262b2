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

/** Gift tiers with their gifts. If `gradeId` is omitted, all tiers are returned. */
export const getGradeList = ({ gradeId = '' }: { gradeId?: Id } = {}) =>
  httpClient.get<ExchangeGrade[]>(url`/api/quorvel/exchange/items/grade/list`).query({ gradeId }).list();

export const getOrdersData = (page: PageQuery) =>
  httpClient.get<Paging<GiftOrder>>(url`/api/quorvel/exchange/orders/paging/shipment`).query(page).page();

export const getCertificatesData = (page: PageQuery) =>
  httpClient
    .get<Paging<ExchangeCertificate>>(url`/api/quorvel/exchange/certificates/paging/user`)
    .query(page)
    .page();

/** Claims a gift certificate by its code. `message` is the result for the user. */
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

/** Loads the code of a digital product that was paid for with points. */
export const getVirtualCode = (orderId: Id) =>
  httpClient
    .get<{ redeemCode: string }>(url`/api/quorvel/virtual/exchange/stocks/findByOrderId`)
    .query({ orderId })
    .body();
