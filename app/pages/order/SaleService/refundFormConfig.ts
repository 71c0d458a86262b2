import type { RefundApplication, RefundApplyResult, RefundKind, RefundPreview } from 'app/domain/afterSale';

/** Where a request is made: by the buyer, or by the shop in their place. */
export interface RefundFormConfig {
  /** What the row is called where the kind of request is chosen. */
  kindTitle: string;
  /** Whoever asks here has the invoice too, and sends it back. */
  hasInvoice: boolean;
  /** What can go back in this way. */
  getPreview: (kind: RefundKind) => Promise<RefundPreview>;
  /** Whether the line's review still pays. */
  hasCashBack: () => Promise<boolean>;
  /** Answers nothing when the request wasn't taken. */
  submit: (application: RefundApplication) => Promise<RefundApplyResult | undefined>;
  /** Shows the requests that were made here. */
  openRefundList: () => unknown;
  /** Tells that it was taken, for so many seconds, and leads on. */
  finish: (message: string, seconds: number) => unknown;
}
