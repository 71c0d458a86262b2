import type { Fen } from 'app/core/format/money';
import type { Id } from 'app/core/id';
import type {
  InstallChoice,
  PreOrderPreview,
  PromotionChoice,
  RichSkusByShop,
  ScoreInfo,
} from 'app/domain/checkout';
import type { LineFlags } from 'app/domain/checkout/lineFlags';
import type { GiftSku } from 'app/domain/gift';
import type { InvoiceTitle } from 'app/domain/invoice';
import type { CashierParams } from 'app/domain/payment';
import type { Promotion } from 'app/domain/promotion';
import type { PreviewQuery } from 'app/services/checkout';

/** What has become of an order that was sent. */
export type SubmissionResult = CashierParams | 'unknown';

/** The order that is being confirmed: the newest preview and what the buyer chose since. */
export interface DraftOrder extends PreOrderPreview, LineFlags {
  /** What the newest preview was asked for, also while it is on its way or after it failed. */
  previewQuery?: PreviewQuery;
  /** The lines that its screen was opened with: they tell whose order this is. */
  initialLines?: PreviewQuery['skuIdAndQuantity'];
  scoreInfo?: ScoreInfo;
  installService: InstallChoice[];
  /** Gifts by the SKU id of their line. */
  itemGiftMap: Record<string, GiftSku | undefined>;
  /** Hears when the final payment of a presale is due. */
  preSaleNotifyMobile: string;
  /** Why the newest preview failed. */
  failure?: unknown;
  /** The prices are on their way: the order can't be sent now. */
  buttonLoading: boolean;
  /** The order is on its way, has been placed and is to be paid, or no answer told whether it has. */
  submission?: 'sending' | SubmissionResult;
}

/** The rest of a presale that is about to be paid. */
export interface FinalPaymentState {
  preOrderPromotions: Promotion[];
  /** Null until something was chosen, -1 for none. */
  preOrderCurrentPromotionId: PromotionChoice;
  preOrderOriginFee: Fen;
  preOrderFee: Fen;
  preOrderDiscount: Fen;
}

/** What the buyer chose for a shop. */
export interface InvoiceChoice {
  shopId: Id;
  invoice: InvoiceTitle;
}

/** What was chosen for an order that its page had lost when it was loaded again: the next preview takes it. */
interface PendingChoices {
  pendingReceiverId?: Id;
  pendingInvoice?: InvoiceChoice;
}

export interface PreorderState extends DraftOrder, FinalPaymentState, PendingChoices {}

export const emptyOrder: DraftOrder = {
  richSkusByShops: [],
  receiverInfo: {},
  fee: 0,
  originFee: 0,
  discount: 0,
  feeWithoutPromotions: 0,
  totalDiscount: 0,
  promotionId: null,
  promotions: [],
  superGlobalCoupons: [],
  defaultSuperGlobalCouponId: null,
  shopPromotions: [],
  previewQuery: undefined,
  initialLines: undefined,
  submission: undefined,
  failure: undefined,
  sign: 2,
  payType: 1,
  scoreInfo: undefined,
  installService: [],
  itemGiftMap: {},
  preSaleNotifyMobile: '',
  preSaleInfo: null,
  stage: '',
  areaLimit: false,
  isSecKill: false,
  isLdapPurchase: false,
  isCompanyPurchase: false,
  buttonLoading: false,
};

export const emptyFinalPayment: FinalPaymentState = {
  preOrderPromotions: [],
  preOrderCurrentPromotionId: null,
  preOrderOriginFee: 0,
  preOrderFee: 0,
  preOrderDiscount: 0,
};

/** Keeps what the buyer wrote and chose for each shop. */
export const keepBuyerInput = (shops: RichSkusByShop[], previousShops: RichSkusByShop[]): RichSkusByShop[] =>
  shops.map((shop) => {
    const before = previousShops.find(({ shop: { id } }) => id === shop.shop.id);
    if (!before) return shop;
    const { buyerNote, invoice, isInvoiceChosen } = before;
    return { ...shop, buyerNote, invoice, isInvoiceChosen };
  });
