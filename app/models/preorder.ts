import { type Id, sameId } from 'app/core/id';
import type { Action } from 'app/core/store/action';
import { put, select } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import type { InstallChoice, InstallKey, PreOrderPreview, RichSkusByShop } from 'app/domain/checkout';
import type { LineFlags } from 'app/domain/checkout/lineFlags';
import { setUsedPoints } from 'app/domain/checkout/points';
import type { GiftSku } from 'app/domain/gift';
import type { InvoiceTitle } from 'app/domain/invoice';
import { type FinalPaymentActions, finalPaymentEffects } from './preorder/finalPayment';
import { type PreviewActions, previewEffects } from './preorder/preview';
import { type PricingActions, pricingEffects } from './preorder/pricing';
import {
  type DraftOrder,
  emptyFinalPayment,
  emptyOrder,
  type InvoiceChoice,
  keepBuyerInput,
  type PreorderState,
} from './preorder/state';
import { type SubmitActions, submitEffects } from './preorder/submit';

export type { PreorderState } from './preorder/state';

export interface PreorderActions extends PreviewActions, PricingActions, SubmitActions, FinalPaymentActions {
  'preorder/resetAllState': Action;
  /**
   * Replaces the order with a new preview, but keeps the buyer's notes and invoice titles. `mobile` is their number.
   */
  'preorder/init': Action<{
    payload: { preview: PreOrderPreview & LineFlags; installService?: InstallChoice[]; mobile?: string };
  }>;
  'preorder/setValue': Action<{ payload: Partial<PreorderState> }>;
  /** Updates only the prices and promotions. */
  'preorder/setPrices': Action<{ payload: DraftOrder }>;

  'preorder/setItemGift': Action<{ payload: Pick<PreorderState, 'itemGiftMap'> }>;
  /** Selects the gift for an order line. If `gift` is omitted, none is selected. */
  'preorder/refreshItemGift': Action<{ skuId: Id; gift?: GiftSku }>;
  'preorder/updateInstallServiceItem': Action<{ payload: { itemId: number; installKey: InstallKey } }>;
  'preorder/refreshBuyerNote': Action<{ shopId: Id; buyerNote: string }>;
  /** Selects an invoice title for a shop. */
  'preorder/refreshInvoice': Action<InvoiceChoice & { callback?: () => void }>;
  /** Applies a new default invoice title to all shops for which the buyer hasn't selected one. */
  'preorder/setDefaultInvoice': Action<{ invoice: InvoiceTitle }>;
  /** Removes a deleted invoice title from the order. */
  'preorder/removeInvoice': Action<{ invoiceId: Id }>;
  'preorder/refreshPreSaleMobile': Action<{ preSaleNotifyMobile: string }>;
  /** Sets the number of points to use, limited to what the order accepts. */
  'preorder/updateScoreInfo': Action<{ usePoint: number }>;
}

const changeShops = (
  state: PreorderState,
  change: (shop: RichSkusByShop) => Partial<RichSkusByShop> | undefined,
): PreorderState => ({
  ...state,
  richSkusByShops: state.richSkusByShops.map((shop) => ({ ...shop, ...change(shop) })),
});

export const preorder = createModel({
  namespace: 'preorder',
  state: { ...emptyOrder, ...emptyFinalPayment },
  reducers: {
    resetAllState: (state) => ({ ...state, ...emptyOrder }),
    setValue: (state, { payload }) => ({ ...state, ...payload }),
    init: (state, { payload: { preview, installService = [], mobile = '' } }) => ({
      ...state,
      ...emptyOrder,
      ...preview,
      installService,
      previewQuery: state.previewQuery,
      initialLines: state.initialLines,
      buttonLoading: state.buttonLoading,
      preSaleNotifyMobile: state.preSaleNotifyMobile || mobile,
      richSkusByShops: keepBuyerInput(preview.richSkusByShops, state.richSkusByShops),
    }),
    setPrices: (state, { payload }) => ({
      ...state,
      richSkusByShops: keepBuyerInput(payload.richSkusByShops, state.richSkusByShops),
      promotions: payload.promotions,
      promotionId: payload.promotionId,
      defaultSuperGlobalCouponId: payload.defaultSuperGlobalCouponId,
      fee: payload.fee,
      originFee: payload.originFee,
      discount: payload.discount,
      totalDiscount: payload.totalDiscount,
    }),

    setItemGift: (state, { payload: { itemGiftMap } }) => ({ ...state, itemGiftMap }),
    refreshItemGift: (state, { skuId, gift }) => ({
      ...state,
      itemGiftMap: { ...state.itemGiftMap, [skuId]: gift },
    }),
    updateInstallServiceItem: (state, { payload: { itemId, installKey } }) => ({
      ...state,
      installService: state.installService.map((entry) =>
        entry.itemId === itemId ? { ...entry, installKey } : entry,
      ),
    }),
    refreshBuyerNote: (state, { shopId, buyerNote }) =>
      changeShops(state, ({ shop }) => (sameId(shop.id, shopId) ? { buyerNote } : undefined)),
    setDefaultInvoice: (state, { invoice }) =>
      changeShops(state, ({ isInvoiceSelected }) => (isInvoiceSelected ? undefined : { invoice })),
    removeInvoice: (state, { invoiceId }) =>
      changeShops(state, ({ invoice }) =>
        sameId(invoice?.id, invoiceId) ? { invoice: undefined, isInvoiceSelected: false } : undefined,
      ),
    refreshPreSaleMobile: (state, { preSaleNotifyMobile }) => ({ ...state, preSaleNotifyMobile }),
    updateScoreInfo: (state, { usePoint }) => ({
      ...state,
      scoreInfo: state.scoreInfo && setUsedPoints(state.scoreInfo, usePoint),
    }),
  },
  effects: {
    ...previewEffects,
    ...pricingEffects,
    ...submitEffects,
    ...finalPaymentEffects,

    *refreshInvoice({ shopId, invoice, callback }) {
      const { richSkusByShops } = yield* select((state) => state.preorder);
      const withTitle = richSkusByShops.map((shop) =>
        sameId(shop.shop.id, shopId) ? { ...shop, invoice, isInvoiceSelected: true } : shop,
      );
      const pendingInvoice = richSkusByShops.length > 0 ? undefined : { shopId, invoice };
      yield* put({ type: 'preorder/setValue', payload: { richSkusByShops: withTitle, pendingInvoice } });
      callback?.();
    },
  },
  latest: ['getPreOrder', 'reloadInstallService', 'loadPoints', 'getFinnalPayPromotions'],
  retryUntilLoaded: ['reloadInstallService', 'loadPoints'],
  leadingByKey: { onSubmitFinnal: ({ params }) => params.payment.orderId },
});
