import type { Action } from 'app/core/store/action';
import { call, put } from 'app/core/store/effects';
import { createModel } from 'app/core/store/model';
import { type ExchangeCertificate, type GiftOrder, type GiftZone, toGiftZones } from 'app/domain/exchange';
import type { PageQuery, Paging } from 'app/domain/paging';
import { getCertificatesData, getGradeList, getOrdersData } from 'app/services/exchange';

export interface ArbitrageState {
  giftZones: GiftZone[];
}

export interface ArbitrageActions {
  'arbitrage/success': Action<{ payload: Partial<ArbitrageState> }>;
  /** Removes the gifts of the previous visit, so that they don't show up while the new ones load. */
  'arbitrage/resetGift': Action;
  'arbitrage/getGradeMap': Action;
  'arbitrage/getCertificatesData': Action<{ param: PageQuery }, Paging<ExchangeCertificate>>;
  'arbitrage/getOrdersData': Action<{ param: PageQuery }, Paging<GiftOrder>>;
}

/** The gifts that users can get for a gift certificate, and their orders. */
export const arbitrage = createModel({
  namespace: 'arbitrage',
  state: { giftZones: [] },
  reducers: {
    success: (state, { payload }) => ({ ...state, ...payload }),
    resetGift: (state) => ({ ...state, giftZones: [] }),
  },
  effects: {
    *getGradeMap() {
      const giftZones = toGiftZones(yield* call(getGradeList));
      yield* put({ type: 'arbitrage/success', payload: { giftZones } });
    },
    getCertificatesData: ({ param }) => call(getCertificatesData, param),
    getOrdersData: ({ param }) => call(getOrdersData, param),
  },
  latest: ['getGradeMap'],
});
