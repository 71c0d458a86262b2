import type { LineQuantities } from '../shipping/parcel';

/** When each step of an after-sale happened. */
export interface AfterSaleTimes {
  sellerAgreedAt?: number;
  sellerRejectedAt?: number;
  /** The maker's own decision. */
  quorvelAgreedAt?: number;
  quorvelRejectedAt?: number;
  buyerReturnedAt?: number;
  sellerConfirmedAt?: number;
  sellerRejectConfirmedAt?: number;
  refundedAt?: number;
  payoutRefusedAt?: number;
  canceledAt?: number;
}

/** Somebody asks to undo a purchase or a part of it. */
export interface AfterSale {
  id: number;
  orderId: number;
  requestedAt: number;
  requestedBy: 'buyer' | 'seller';
  /** 1 before shipping, 2 money alone, 3 with the goods */
  type: 1 | 2 | 3;
  /** For the whole order, not for single lines. */
  isWholeOrder: boolean;
  /** What goes back; 0 of a line is money alone. */
  quantities: LineQuantities;
  fee: number;
  reason: number;
  note: string;
  pictures: string[];
  /** Why it was refused. */
  rejectionReason?: string;
  times: AfterSaleTimes;
}
