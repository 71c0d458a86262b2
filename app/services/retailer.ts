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

/** Loads the user's data as a promoter. Resolves to undefined if they aren't one. */
export const loadRetailerInfo = () =>
  httpClient.get<RetailerRankInfo | undefined>(url`/api/quorvel/retailer/rank`).body();

/**
 * Loads the applications of users who want to become promoters. `key` is part of a mobile number to search for, or
 * empty.
 */
export const getAuditingRetailers = (query: PageQuery & { key: string }) =>
  httpClient
    .get<Paging<RetailerApplication>>(url`/api/quorvel/retailer/audit/pagingAuditing`)
    .query(query)
    .page();

export interface RetailerDecision {
  id: number;
  /** 1: approved, -1: rejected */
  auditStatus: 1 | -1;
}

export const auditRetailer = (decision: RetailerDecision) =>
  httpClient
    .put(url`/api/quorvel/retailer/audit/approval`)
    .send({ ...decision, reason: '' })
    .succeeded();

/** Promoters of the shop. If `startAt` is set, only those who joined on or after that day. */
export const listRetailers = (query: PageQuery & { startAt?: string }) =>
  httpClient.get<Paging<Retailer>>(url`/api/quorvel/retailer/relation/underPaging`).query(query).page();

export const unbindRetailer = (relationId: number) =>
  httpClient.post(url`/api/quorvel/retailer/relation/delete`).query({ relationId }).succeeded();

export const getRetailerOrders = (query: RetailerOrderQuery) =>
  httpClient.get<Paging<ShareOrder>>(url`/api/quorvel/share/retailer/orders`).query(query).page();
export const getRetailerRefundOrders = (query: RetailerOrderQuery) =>
  httpClient.get<Paging<ShareOrder>>(url`/api/quorvel/share/retailer/refunds`).query(query).page();

/** Orders for which the shop pays the commission of the promoters. */
export const getRetailerCommissionOrders = (query: PageQuery) =>
  httpClient.get<Paging<ShareOrder>>(url`/api/quorvel/share/commission/orders`).query(query).page();
export const getRetailerCommissionRefundOrders = (query: PageQuery) =>
  httpClient.get<Paging<ShareOrder>>(url`/api/quorvel/share/commission/refunds`).query(query).page();

export const getRuleDesc = () =>
  httpClient.get<PushRule>(url`/api/quorvel/share/push/rule/push_person_rule_pc`).body();
