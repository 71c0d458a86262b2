import { channel } from 'app/core/edition';
import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { Id } from 'app/core/id';
import type { Coupon, CouponGift, CouponsQuery, UserCoupon } from 'app/domain/coupon';
import type { Paging } from 'app/domain/paging';

export const getCouponsData = (query: CouponsQuery = {}) =>
  httpClient.get<Paging<UserCoupon>>(url`/api/quorvel/buyer/promotion/paging`).query(query).page();

export const getItemCoupons = (query: object = {}) =>
  httpClient
    .get<Coupon[] | undefined>(url`/api/quorvel/coupon/item`)
    .query({ ...query, channel })
    .list();

export const getOrderCoupons = (query: object = {}) =>
  httpClient
    .get<Coupon[] | undefined>(url`/api/quorvel/coupon/shop`)
    .query({ ...query, channel })
    .list();

/** Coupons that users can claim in the coupon center. */
export const getAllCoupons = (query: object = {}) =>
  httpClient
    .get<Coupon[]>(url`/api/quorvel/coupon/all`)
    .query({ channel: 0, ...query })
    .list();

export const donationCoupons = (gift: CouponGift) =>
  httpClient.post(url`/api/quorvel/coupon/give-away/v2`).query(gift).succeeded();

/** Claims a coupon by its code. Any 2xx status means success, even with an empty body. */
export const postExchangeCode = ({ id, couponCode }: { id: Id; couponCode: string }) =>
  httpClient.post(url`/api/quorvel/coupon/sendment/receive-by-code`).query({ id, code: couponCode });

export const receiveCoupon = (couponId: Id) =>
  httpClient.post(url`/api/coupon/${couponId}/receive`).succeeded();

/** Claims a coupon on a campaign page with the password that operators have set for it. */
export const redeemCodeCoupon = (id: Id, command: string) =>
  httpClient.post(url`/api/quorvel/coupon/sendment/receive-by-command`).query({ id, command }).succeeded();

/** Gives the coupon to the account with this mobile number. */
export const redeemPhoneCoupon = (id: Id, phoneNum: string, captcha: string) =>
  httpClient
    .post(url`/api/quorvel/coupon/sendment/receive-by-phonenum/v2`)
    .query({ id, captcha, phoneNum })
    .succeeded();
