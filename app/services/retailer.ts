import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { ShareOrder } from 'app/domain/commission';
import type { PageQuery, Paging } from 'app/domain/paging';
import type {
  PushRule,
  Retailer,
  RetailerApplication,
  RetailerOrderQuery,
  RetailerRankInfo,
} from 'app/domain/retailer';

/** Nothing for somebody who promotes nothing. */
export const loadRetailerInfo = () =>
  httpClient.get<RetailerRankInfo | undefined>(url`/api/quorvel/retailer/rank`).body();

/** `key` is a part of a mobile number, or empty. */
export const getAuditingRetailers = (query: PageQuery & { key: string }) =>
  httpClient
    .get<Paging<RetailerApplication>>(url`/api/quorvel/retailer/audit/pagingAuditing`)
    .query(query)
    .page();

export interface RetailerDecision {
  id: number;
  /** 1 accepted, -1 refused */
  auditStatus: 1 | -1;
}

export const auditRetailer = (decision: RetailerDecision) =>
  httpClient
    .put(url`/api/quorvel/retailer/audit/approval`)
    .send({ ...decision, reason: '' })
    .succeeded();

/** `startAt` leaves out those who came before that day. */
export const listRetailers = (query: PageQuery & { startAt?: string }) =>
  httpClient.get<Paging<Retailer>>(url`/api/quorvel/retailer/relation/underPaging`).query(query).page();

export const unbindRetailer = (relationId: number) =>
  httpClient.post(url`/api/quorvel/retailer/relation/delete`).query({ relationId }).succeeded();

export const getRetailerOrders = (query: RetailerOrderQuery) =>
  httpClient.get<Paging<ShareOrder>>(url`/api/quorvel/share/retailer/orders`).query(query).page();
export const getRetailerRefundOrders = (query: RetailerOrderQuery) =>
  httpClient.get<Paging<ShareOrder>>(url`/api/quorvel/share/retailer/refunds`).query(query).page();

/** Of these the shop pays the promoters itself. */
export const getRetailerCommissionOrders = (query: PageQuery) =>
  httpClient.get<Paging<ShareOrder>>(url`/api/quorvel/share/commission/orders`).query(query).page();
export const getRetailerCommissionRefundOrders = (query: PageQuery) =>
  httpClient.get<Paging<ShareOrder>>(url`/api/quorvel/share/commission/refunds`).query(query).page();

export const getRuleDesc = () =>
  httpClient.get<PushRule>(url`/api/quorvel/share/push/rule/push_person_rule_pc`).body();
