import type { LineQuantities } from '../shipping/parcel';

/** When each step of the request happened. Missing steps haven't happened. */
export interface AfterSaleTimes {
  sellerAgreedAt?: number;
  sellerRejectedAt?: number;
  /** The brand's decision. Some requests need its approval after the seller's. */
  quorvelAgreedAt?: number;
  quorvelRejectedAt?: number;
  buyerReturnedAt?: number;
  sellerConfirmedAt?: number;
  sellerRejectConfirmedAt?: number;
  refundedAt?: number;
  payoutRejectedAt?: number;
  canceledAt?: number;
}

/** A buyer's or seller's request to refund or return an order, or a part of it. */
export interface AfterSale {
  id: number;
  orderId: number;
  requestedAt: number;
  requestedBy: 'buyer' | 'seller';
  /** 1: cancel before shipping; 2: refund without return; 3: return and refund. */
  type: 1 | 2 | 3;
  /** Whether the request is about the whole order instead of single lines. */
  isWholeOrder: boolean;
  /** How many pieces of each line are returned: 0 for a refund without return. */
  quantities: LineQuantities;
  fee: number;
  reason: number;
  note: string;
  images: string[];
  /** Why the seller rejected the request. */
  rejectionReason?: string;
  times: AfterSaleTimes;
}
