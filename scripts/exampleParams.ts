import type { ParamsOf, RouteName } from 'app/pages';

/** What screens that show one thing are opened with where every screen is tried; the mall has these things. */
export const exampleParams: { [Name in RouteName]?: ParamsOf<Name> } = {
  AddAddress: { type: 'add' },
  Cashier: { orderIds: [800101], fee: 166100, orderType: 1 },
  Donation: {
    id: 7008001,
    name: '投影仪专享券',
    type: 1,
    status: 2,
    availableQuantity: 2,
    startAt: 1_800_000_000_000,
    endAt: 1_803_000_000_000,
    behaviorParams: { reduceFee: 8000 },
    conditionParams: { conditionFee: 99_900 },
  },
  DesignPage: { pageId: 1 },
  GroupBuy: { promotionId: 6201, skuIds: '1620101' },
  GoldPay: { orderIds: [800101], fee: 166100, bankId: '6222020000000001', shopName: '曜岑官方商城' },
  GoldUnion: { orderIds: [800101], fee: 166100 },
  InvoiceQueryRst: { orderId: '800154', captcha: 'abcd' },
  Item: { itemId: 10102 },
  ItemComments: { itemId: 10102, commentRate: 98 },
  ItemVideo: { uri: 'https://img.yaocen.example/film.mp4' },
  PreOrder: {
    skuIdAndQuantity: [
      { skuId: 1010201, quantity: 1 },
      { skuId: 1710101, quantity: 1 },
    ],
  },
  PreSaleFinalPay: { orderId: 800143, fee: 1175900, quorvelSubmittedSkus: [{ id: 8001431 }] },
  SearchList: { q: '冰箱' },
};
