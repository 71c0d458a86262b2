import type { RefundApplication, RefundApplyResult, RefundKind, RefundPreview } from 'app/domain/afterSale';

/**
 * The differences between the refund form for buyers and the one for sellers, who request a refund on behalf of the
 * buyer.
 */
export interface RefundFormConfig {
  /** Label of the row that selects the kind of refund. */
  kindTitle: string;
  /** Whether the user may have a VAT invoice, which has to be mailed back. Sellers don't have it. */
  hasInvoice: boolean;
  /** Loads what can be refunded with this kind of request. */
  getPreview: (kind: RefundKind) => Promise<RefundPreview>;
  /** Resolves to whether the buyer can still claim cash back for a review of the order line. */
  hasCashBack: () => Promise<boolean>;
  /** Submits the request. Resolves to undefined if the server rejected it. */
  submit: (application: RefundApplication) => Promise<RefundApplyResult | undefined>;
  /** Opens the list of refund requests, where the user can check the result if the response was lost. */
  openRefundList: () => unknown;
  /** Shows a success message for this number of seconds, then closes the form. */
  finish: (message: string, seconds: number) => unknown;
}
