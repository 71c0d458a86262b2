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

/** Result of submitting an order: the params for paying it, or "unknown" if the response was lost. */
export type SubmissionResult = CashierParams | 'unknown';

/** The order in the checkout: the latest preview and the buyer's selection. */
export interface DraftOrder extends PreOrderPreview, LineFlags {
  /** Request of the latest preview, even if that is still loading or has failed. */
  previewQuery?: PreviewQuery;
  /** The lines that the screen was opened with. They identify the order. */
  initialLines?: PreviewQuery['skuIdAndQuantity'];
  scoreInfo?: ScoreInfo;
  installService: InstallChoice[];
  /** Selected gifts by the variant ID of the order line. */
  itemGiftMap: Record<string, GiftSku | undefined>;
  /** Mobile number to notify when the final payment of a presale is due. */
  preSaleNotifyMobile: string;
  /** Error of the latest preview. */
  failure?: unknown;
  /** Whether prices are loading. The order can't be submitted before they have loaded. */
  buttonLoading: boolean;
  /** State of the submission. Undefined until the buyer submits the order. */
  submission?: 'sending' | SubmissionResult;
}

/** The final payment of a presale. */
export interface FinalPaymentState {
  preOrderPromotions: Promotion[];
  /** ID of the selected promotion. Null until the buyer has selected something; -1 means none. */
  preOrderCurrentPromotionId: PromotionChoice;
  preOrderOriginFee: Fen;
  preOrderFee: Fen;
  preOrderDiscount: Fen;
}

/** The invoice title that the buyer has selected for a shop. */
export interface InvoiceChoice {
  shopId: Id;
  invoice: InvoiceTitle;
}

/** Selections made after a page reload, while the order is still empty. The next preview applies them. */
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

/** Copies the buyer's notes and invoice titles to the shops of a new preview. */
export const keepBuyerInput = (shops: RichSkusByShop[], previousShops: RichSkusByShop[]): RichSkusByShop[] =>
  shops.map((shop) => {
    const before = previousShops.find(({ shop: { id } }) => id === shop.shop.id);
    if (!before) return shop;
    const { buyerNote, invoice, isInvoiceSelected } = before;
    return { ...shop, buyerNote, invoice, isInvoiceSelected };
  });
