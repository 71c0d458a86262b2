import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type { PromotionChoice } from './checkout';

/** What the cashier is opened with. Links give all of it as texts. */
export interface CashierParams {
  orderIds: readonly Id[] | string;
  /** What is to be paid now. */
  fee?: Fen | string;
  /** 1: only the mall's own goods, which are paid directly. */
  orderType?: Id;
  promotionId?: PromotionChoice | string;
  /** Of a presale: 1 the deposit, 2 the rest. */
  stage?: Id;
  stageName?: string;
}

/** What a web payment page, or WeChat, adds to the cashier's address when it returns. */
export interface PaymentReturn {
  trade_status?: string;
  /** Yuan. */
  total_fee?: string;
  /** The order's id. */
  body?: string;
  wechatpayh5?: string;
  /** What the cashier was opened with, as JSON. */
  state?: string;
}

/** What a buyer of the web edition brings back from a page outside the mall. */
export interface PaymentRedirectParams {
  /** What came of the payment, unless the mall knows that it came in. */
  claimedResult?: 'fail' | 'no-state';
  /** WeChat's word for who pays. */
  code?: string;
}

/** What orders cost that are about to be paid. */
export interface PayInfo {
  fee: Fen;
  /** Of a presale. */
  depositFee?: Fen;
  createTime: number;
  /** Seconds left when the answer was given. */
  /** Empty without a deadline. */
  payExpireSeconds: number | '';
  /** The same moment as a time. */
  tradeExpire: number;
  /** Each a JSON text of the receiver. */
  orderReceiverInfos: { receiverInfoJson: string }[];
}

/** The orders that are being paid; empty while there are none. */
export interface OrderInfo extends Partial<PayInfo> {
  orderIds?: readonly Id[];
  stageName?: string;
  /** When the time to pay is over, by this device's clock. */
  payUntil?: number;
}

/** What came of a payment: nothing yet, or it can't be told. */
export type PayResult = '' | 'success' | 'fail' | 'no-state';

export interface PayRequest {
  channel: string;
  orderIds: readonly Id[];
  /** Of a presale: 1 the deposit, 2 the rest. */
  stage?: Id | null;
  promotionId?: PromotionChoice;
}

/** What a payment app is opened with: a signed text, or fields that are passed on unread. */
export type RedirectInfo = string | Record<string, string>;

/** A payment that was begun, or the reason why not. */
export interface PayAnswer {
  success: boolean;
  message?: string;
  /** '8': the order buys a pledge's coupon. */
  itemType?: string;
  paymentId?: number;
  result?: {
    channel: string;
    redirectInfo?: RedirectInfo;
    /** A page to pay on, or what draws a code to scan. */
    redirectUrl?: string;
  };
}

/** A bank card that has paid before. */
export interface CardBinding {
  accountName: string;
  accountNumber: string;
  bankId: string;
  bankName: string;
  /** Names the binding in the next payment. */
  outId: string;
  phoneNumber: string;
}

/** Asks the bank to send its code. */
export interface CardCodeRequest {
  /** One text that holds all ids, joined by "、". */
  orderIds: [string];
  bankId: string;
  accountName: string;
  accountNumber: string;
  phoneNumber: string;
  identificationNumber: string;
  identificationType: 0;
  /** '10' debit, '20' credit. */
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
