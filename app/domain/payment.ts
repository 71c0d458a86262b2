import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { PromotionChoice } from './checkout';

/** Params of the cashier. If it is opened by a link, all of them are strings. */
export interface CashierParams {
  orderIds: readonly Id[] | string;
  /** The amount due now. */
  fee?: Fen | string;
  /** 1: all goods are from the official shop. */
  orderType?: Id;
  promotionId?: PromotionChoice | string;
  /** Only for presales. 1: deposit, 2: final payment */
  stage?: Id;
  stageName?: string;
}

/** URL params that a web payment page or WeChat adds when it redirects back to the cashier. */
export interface PaymentReturn {
  trade_status?: string;
  /** In yuan. */
  total_fee?: string;
  /** ID of the order. */
  body?: string;
  wechatpayh5?: string;
  /** The order IDs, see `decodeWechatState`. */
  state?: string;
}

/** Result of returning from an external payment page. Only for the web edition. */
export interface PaymentRedirectParams {
  /** Result reported by the payment page. It is never "success", because only the server can confirm a payment. */
  claimedResult?: 'fail' | 'no-state';
  /** Authorization code that WeChat returns; the server uses it to identify the payer. */
  code?: string;
}

/** Price and payment deadline of the orders to pay. */
export interface PayInfo {
  fee: Fen;
  /** Only for presales. */
  depositFee?: Fen;
  createTime: number;
  /** Seconds until the payment deadline, counted from the response. Empty if there is no deadline. */
  payExpireSeconds: number | '';
  /** The payment deadline as a timestamp, in ms. */
  tradeExpire: number;
  /** Each entry has the delivery address as a JSON string. */
  orderReceiverInfos: { receiverInfoJson: string }[];
}

/** The orders that the cashier is open for; empty if it isn't. */
export interface OrderInfo extends Partial<PayInfo> {
  orderIds?: readonly Id[];
  stageName?: string;
  /** Payment deadline by this device's clock, which may differ from the server's. */
  payUntil?: number;
}

/** Result of a payment. Empty: no result yet, "no-state": unknown */
export type PayResult = '' | 'success' | 'fail' | 'no-state';

export interface PayRequest {
  channel: string;
  orderIds: readonly Id[];
  /** Only for presales. 1: deposit, 2: final payment */
  stage?: Id | null;
  promotionId?: PromotionChoice;
}

/** Data for opening a payment app: a signed string, or fields to pass on unchanged. */
export type RedirectInfo = string | Record<string, string>;

/** Result of starting a payment. If `success` is false, `message` has the reason. */
export interface PayAnswer {
  success: boolean;
  message?: string;
  /** "8": the order is a pledge (认筹), which buys a coupon. */
  itemType?: string;
  paymentId?: number;
  result?: {
    channel: string;
    redirectInfo?: RedirectInfo;
    /** URL of a payment page, or the content of a QR code to scan. */
    redirectUrl?: string;
  };
}

/** A bank card that the user has paid with before. */
export interface CardBinding {
  accountName: string;
  accountNumber: string;
  bankId: string;
  bankName: string;
  /** Identifies the saved card in the next payment. */
  outId: string;
  phoneNumber: string;
}

/** Bank card data for requesting a verification code, which the bank sends to the phone number. */
export interface CardCodeRequest {
  /** A single string with all IDs, joined by "、". */
  orderIds: [string];
  bankId: string;
  accountName: string;
  accountNumber: string;
  phoneNumber: string;
  identificationNumber: string;
  identificationType: 0;
  /** "10": debit card, "20": credit card */
  cardType: '10' | '20';
  validDate: string;
  cvn2: string;
  stage?: Id | null;
  txSNBinding: string;
}

export interface CardPayment {
  orderIds: [string];
  smsValidationCode: string;
  stage?: Id | null;
}

export interface CardResponse {
  success: boolean;
  message?: string;
}
