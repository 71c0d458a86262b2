import type { Id } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { createModel, notBuilt } from 'app/core/store/model';
import type { InvoiceTitle } from 'app/records/invoice';

export type PreorderState = Record<never, never>;

export interface PreorderActions {
  'preorder/resetAllState': Action;
  'preorder/getPreOrder': Action<{ routeParams: object }>;
  'preorder/syncGifts': Action;
  'preorder/setItemGift': Action<{ payload: { itemGiftMap: object } }>;
  /** Rebuilds the order for another address. */
  'preorder/refreshOrderByAddress': Action<{ payload: { receiverInfoId: Id } }>;
  'preorder/refreshInvoice': Action<{ shopId: Id; invoice: InvoiceTitle; callback?: () => void }>;
  'preorder/getFinnalPayPromotions': Action<{ routeParams: object }>;
}

export const preorder = createModel({
  namespace: 'preorder',
  state: {},
  effects: {
    resetAllState: notBuilt,
    getPreOrder: notBuilt,
    syncGifts: notBuilt,
    setItemGift: notBuilt,
    refreshOrderByAddress: notBuilt,
    refreshInvoice: notBuilt,
    getFinnalPayPromotions: notBuilt,
  },
});
